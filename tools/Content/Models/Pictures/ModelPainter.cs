/*
 * Poses a model once, in the constructor, and can then draw it through a view. Points are ready
 * before any drawing, so that the caller can fit a view around them and pass it to Draw. Draw lays
 * down ground shadow, outline, body and face in that order: the shadow ignores depth, outline and
 * body compete by depth, and the face is tested against the depths they left.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Pictures;

/// <summary>Draws a posed model into a picture: contact shadow, outline, body, face.</summary>
public sealed class ModelPainter
{
    /// <summary>
    /// A share of the view's HalfHeight, so the line keeps its proportion at every picture size: at
    /// 400 it is at most 3.2 pixels.
    /// </summary>
    private const float OutlineWidth = 0.008f;
    /// <summary>
    /// Share of its own depth by which the hull is pushed away from the eye, so that the body wins
    /// where both lie almost together.
    /// </summary>
    private const float OutlineBehind = 0.0006f;
    /// <summary>
    /// Share of its depth by which the face is moved towards the eye in the depth test, as it lies
    /// almost on the skin.
    /// </summary>
    private const float FaceBefore = 0.002f;

    private readonly ModelData model;
    private readonly Matrix4x4[] skin;
    private readonly FaceValues face;
    private readonly Vector3[] positions;
    private readonly Vector3[] normals;

    /// <param name="yaw">Degrees by which the model turns to the right of the picture.</param>
    /// <param name="roll">Degrees by which it leans to the left first.</param>
    public ModelPainter(ModelData model, ModelPose pose, float yaw, float roll = 0)
    {
        this.model = model;
        face = pose.Face;
        pose.UpdateSkin();
        // Applied from left to right: mirror, lean, turn. The mirroring also reverses the winding
        // of the triangles.
        var onScreen = Matrix4x4.CreateScale(-1, 1, 1) * Matrix4x4.CreateRotationZ(roll * MathF.PI / 180) * Matrix4x4.CreateRotationY(yaw * MathF.PI / 180);
        // Copies the matrices, so moving the pose later doesn't change this painter's skin or
        // places.
        skin = [.. pose.Skin.Select(x => x * onScreen)];
        (positions, normals) = Place(model.Body);
    }

    /// <summary>Where the body's vertices stand in the picture's space.</summary>
    public IReadOnlyList<Vector3> Points => positions;

    public void Draw(Picture picture, View view, Vector3 sky)
    {
        GroundShadow.Draw(picture, view, model, skin);
        var shader = new BodyShader(view.Eye, sky, model.Max.Y, face.Glow);
        Vector3[] pixels = [.. positions.Select(view.Project)];
        TriangleFiller.Fill(picture, model.Body, OutlineHull(view, pixels), TriangleFiller.Sides.Back, (int pixel, float depth, in Corners corners) =>
        {
            // The part is read at corner A alone, so all three corners of a triangle are taken to
            // belong to one part.
            var material = model.Materials[model.Body.Parts[corners.A]];
            if (picture.IsFree(pixel, depth))
                picture.Put(pixel, shader.Outline(material, SurfaceAt(corners)), depth);
        });
        TriangleFiller.Fill(picture, model.Body, pixels, TriangleFiller.Sides.Front, (int pixel, float depth, in Corners corners) =>
        {
            var material = model.Materials[model.Body.Parts[corners.A]];
            if (picture.IsFree(pixel, depth))
                picture.Put(pixel, shader.Shade(material, SurfaceAt(corners)), depth);
        });
        DrawFace(picture, view);
    }

    /// <summary>The body blown up by the line's width on the screen; only its back faces are drawn.</summary>
    private Vector3[] OutlineHull(View view, Vector3[] pixels)
    {
        var hull = new Vector3[pixels.Length];
        for (int i = 0; i < hull.Length; i++)
        {
            // Projects a small step along the normal to learn which way it points on the screen.
            var ahead = view.Project(positions[i] + normals[i] * 0.01f) - pixels[i];
            var side = new Vector2(ahead.X, ahead.Y);
            float length = side.Length();
            // Steps of at least 0.002 of HalfHeight get the full width, shorter ones
            // proportionally less. With HalfHeight 400, a step of 0.8 pixels or more moves 3.2 and
            // one of 0.4 moves 1.6. The check avoids dividing by nearly 0 where the normal points
            // at the eye.
            if (length > 1e-4f)
                side *= MathF.Min(1 / length, 1 / (view.HalfHeight * 0.002f)) * OutlineWidth * view.HalfHeight;
            hull[i] = pixels[i] + new Vector3(side, pixels[i].Z * OutlineBehind);
        }

        return hull;
    }

    private void DrawFace(Picture picture, View view)
    {
        var mesh = model.Face;
        Vector3[] pixels = [.. Place(mesh).Positions.Select(view.Project)];
        foreach (bool blush in new[] { true, false })                   // blush lies under everything else
        {
            TriangleFiller.Fill(picture, mesh, pixels, TriangleFiller.Sides.Both, (int pixel, float depth, in Corners corners) =>
            {
                var decal = model.Decals[mesh.Parts[corners.A]];
                // A depth of 5 is tested as 4.99. Blend stores no depth, so decals don't hide each
                // other and the later one lies on top.
                if ((decal.Kind == DecalKind.Blush) != blush || !picture.IsFree(pixel, depth * (1 - FaceBefore)))
                    return;
                Vector3 u = corners.Mix(mesh.Paint), change = corners.Change(mesh.Paint);
                var (colour, alpha) = FaceShader.Shade(decal, face, new Vector2(u.X, u.Y), new Vector2(change.X, change.Y).Length());
                // Blend doesn't clamp as Put does, and the shader's colours can exceed 1.
                picture.Blend(pixel, Vector3.Clamp(colour, Vector3.Zero, Vector3.One), alpha);
            });
        }
    }

    /// <summary>
    /// RestHeight comes from the unposed mesh, so the shading by height stays on the same spot of
    /// the body when it moves.
    /// </summary>
    private BodyShader.Point SurfaceAt(in Corners corners)
    {
        var change = corners.Change(model.Body.Paint);
        return new BodyShader.Point(
            corners.Mix(positions), corners.Mix(normals), corners.Mix(model.Body.Paint), new Vector2(change.X, change.Y),
            corners.Mix(model.Body.Shade), corners.Mix(model.Body.Positions).Y);
    }

    /// <summary>
    /// Mixes up to four bones for each vertex and stops at the first weight of 0, so used weights
    /// must come first. Nothing divides by their sum: they have to add up to 1 or the vertex drifts
    /// towards the origin. The normals may come out shorter than 1; BodyShader normalizes them.
    /// </summary>
    private (Vector3[] Positions, Vector3[] Normals) Place(MeshData mesh)
    {
        Vector3[] places = new Vector3[mesh.Positions.Length], directions = new Vector3[mesh.Positions.Length];
        for (int i = 0; i < places.Length; i++)
        {
            for (int k = 0; k < 4 && mesh.BoneWeights[i][k] > 0; k++)
            {
                var bone = skin[mesh.BoneIds[i * 4 + k]];
                places[i] += Vector3.Transform(mesh.Positions[i], bone) * mesh.BoneWeights[i][k];
                directions[i] += Vector3.TransformNormal(mesh.Normals[i], bone) * mesh.BoneWeights[i][k];
            }
        }

        return (places, directions);
    }
}
