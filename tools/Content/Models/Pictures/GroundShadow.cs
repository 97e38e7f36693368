/*
 * Darkens the ground where a posed model stands near it. Draw first makes one spot for the first
 * bone and one for every bone named as a foot, then blends them into each pixel through which the
 * view meets the ground. It neither tests nor writes depth, so it has to run before the body is
 * drawn.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Pictures;

/// <summary>The soft dark spots under a model: a wide one under the body that fades with its height, a small one under every foot.</summary>
internal static class GroundShadow
{
    private static readonly Vector3 Colour = new(0.17f, 0.11f, 0.27f);

    public static void Draw(Picture picture, View view, ModelData model, Matrix4x4[] skin)
    {
        var spots = new List<Spot>();
        for (int i = 0; i < model.Bones.Length; i++)
        {
            var bone = model.Bones[i];
            bool foot = bone.Name.StartsWith("foot", StringComparison.Ordinal);
            if (i > 0 && !foot)
                continue;
            var place = Vector3.Transform(bone.Position, skin[i]);
            // Only a rise above the resting place counts. A foot lifted by 0.1 falls from 0.75 to
            // about 0.31, while the body's spot fades slowly and widens.
            float height = MathF.Max(0, place.Y - bone.Position.Y);
            spots.Add(foot
                ? new Spot(place, new Vector2(0.17f, 0.2f), 0.75f / (1 + height * 14))
                : new Spot(place, model.Shadow * (1.5f + height * 0.45f), 0.62f / (1 + height * 2.2f)));
        }

        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                if (view.Ground(x, y) is not { } ground)
                    continue;
                foreach (var spot in spots)
                {
                    // Dividing by the size makes the ellipse a unit circle.
                    var away = new Vector2(ground.X - spot.Place.X, ground.Z - spot.Place.Z) / spot.Size;
                    // At the rim the exponential is about 0.041, so taking off 0.04 lets the spot
                    // end without a visible edge.
                    if (away.LengthSquared() < 1)
                        picture.Blend(y * picture.Width + x, Colour, (MathF.Exp(-3.2f * away.LengthSquared()) - 0.04f) * spot.Darkness);
                }
            }
        }
    }

    private sealed record Spot(Vector3 Place, Vector2 Size, float Darkness);
}
