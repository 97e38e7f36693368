using System.Numerics;
using System.Runtime.InteropServices;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>Turns particles, ribbons, sprites, texts and soft shadows into pieces of pictures.</summary>
internal sealed class EffectPainter : IDisposable
{
    private const float DebugLineWidth = 0.002f;

    /// <summary>The dark violet of shade on the ground.</summary>
    private static readonly Color Shade = new(0.17f, 0.11f, 0.27f);

    private readonly EffectPictures pictures = new();
    private readonly TextPictures texts;
    private readonly TextureStore textures;
    private readonly QuadBatch quads = new();

    /// <summary>Where the points of the line being drawn lie in the world.</summary>
    private readonly List<Vector3> placed = [];

    public EffectPainter(TextureStore textures, Resources resources)
    {
        this.textures = textures;
        texts = new TextPictures(resources);
    }

    /// <summary>How much of its colours whatever is drawn next has lost.</summary>
    public float Grey { set => quads.Grey = value; }

    public void Begin(CameraView view) => quads.Begin(view.ToClip);

    public void Flush() => quads.Flush();

    public void Draw(Renderer renderer, CameraView view)
    {
        switch (renderer)
        {
            case ParticleSystem particles:
                Draw(particles, view);
                break;
            case LineRenderer line:
                Draw(line, view);
                break;
            case SpriteRenderer { Sprite: { } sprite } shown:
                var size = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
                Flat(textures[sprite.Texture], new Rect(sprite.Rect.Min / size, sprite.Rect.Size / size), shown.LocalRect, shown, shown.Color);
                break;
            case TextRenderer { Text.Length: > 0 } text:
                var picture = texts[text];
                float width = text.Size * picture.Width / picture.Height * TextPictures.Room, height = text.Size * TextPictures.Room;
                Flat(textures[picture], new Rect(0, 0, 1, 1), new Rect(-width / 2, -height / 2, width, height), text, new Color(1, 1, 1, text.Color.A));
                break;
        }
    }

    /// <summary>Soft dark spots under a model: a wide one that fades with the body's height, a small one under every foot.</summary>
    public void DrawShade(ModelRenderer shown)
    {
        if (shown.Model is not { } model)
            return;
        float strength = shown.SharedMaterial?.Color.A ?? 1, scale = shown.Node.WorldScale.X;
        var (right, ahead, place) = (shown.Node.Right, shown.Node.Forward, shown.Node.Position);
        for (int i = 0; i < model.Bones.Length; i++)
        {
            var bone = model.Bones[i];
            bool isFoot = bone.Name.StartsWith("foot", StringComparison.Ordinal);
            if (i > 0 && !isFoot)
                continue;
            var stands = Vector3.Transform(bone.Position, shown.Pose!.Skin[i]);
            float lifted = Math.Max(0, stands.Y - bone.Position.Y);
            var (size, darkness) = isFoot
                ? (new Vector2(0.17f, 0.2f), 0.75f / (1 + lifted * 14))
                : (model.Shadow * (1.5f + lifted * 0.45f), 0.62f / (1 + lifted * 2.2f));
            var middle = shown.Node.ToWorldPoint(stands) with { Y = place.Y + 0.02f };
            Vector3 x = right * (size.X * scale), z = ahead * (size.Y * scale);
            quads.Add(
                textures[pictures.Texture], pictures["dot"], middle - x - z, middle + x - z, middle + x + z, middle - x + z, Shade with { A = darkness * strength });
        }
    }

    public void Draw(IReadOnlyList<DebugLine> lines, CameraView view)
    {
        foreach (var (start, end, color) in lines)
        {
            float width = Vector3.Distance(start, view.Eye) * DebugLineWidth;
            Ribbon(textures[null], new Rect(0, 0, 1, 1), [start, end], view, width, width, color, color);
        }
    }

    public void Dispose() => quads.Dispose();

    private void Draw(ParticleSystem particles, CameraView view)
    {
        var own = particles.SharedMaterial?.MainTexture;
        uint texture = textures[own ?? pictures.Texture];
        var part = own == null ? pictures[particles.Picture] : new Rect(0, 0, 1, 1);
        var tint = particles.SharedMaterial?.Color ?? Color.White;
        foreach (ref readonly var quad in particles.Quads)
        {
            Vector3 across, up, middle = quad.Position;
            var (sin, cos) = MathF.SinCos(quad.Turn);
            switch (particles.Shape)
            {
                case ParticleShape.Flat:
                    (across, up) = (new Vector3(cos, 0, sin) * quad.Size, new Vector3(-sin, 0, cos) * quad.Size);
                    break;
                case ParticleShape.Streak:
                    if (!Along(quad.Direction, middle, view, quad.Size, out up))
                        continue;
                    across = quad.Direction * (quad.Size * particles.Stretch);
                    break;
                case ParticleShape.Pillar:
                    if (!Along(Vector3.UnitY, middle, view, quad.Size, out up))
                        continue;
                    across = new Vector3(0, quad.Size * particles.Stretch, 0);
                    middle += across;
                    break;
                default:
                    (across, up) = ((view.Right * cos + view.Up * sin) * quad.Size, (view.Up * cos - view.Right * sin) * quad.Size);
                    break;
            }

            quads.Add(texture, part, middle - across - up, middle + across - up, middle + across + up, middle - across + up, quad.Color * tint, particles.Glow);
        }
    }

    private void Draw(LineRenderer line, CameraView view)
    {
        var own = line.SharedMaterial?.MainTexture;
        var tint = line.SharedMaterial?.Color ?? Color.White;

        // The middle of the soft beam: its ends are cut off.
        var part = own == null ? pictures["beam"] : new Rect(0, 0, 1, 1);
        if (own == null)
            part = part with { X = part.Center.X, Width = part.Width / 8 };
        var points = CollectionsMarshal.AsSpan(line.Points);
        if (line.IsLocal || line.IsLoop)
        {
            placed.Clear();
            for (int i = 0; i < points.Length + (line.IsLoop ? 1 : 0); i++)
                placed.Add(line.IsLocal ? line.Node.ToWorldPoint(points[i % points.Length]) : points[i % points.Length]);
            points = CollectionsMarshal.AsSpan(placed);
        }

        Ribbon(textures[own ?? pictures.Texture], part, points, view, line.StartWidth, line.EndWidth, line.StartColor * tint, line.EndColor * tint);
    }

    private void Ribbon(
        uint texture, in Rect part, ReadOnlySpan<Vector3> points, CameraView view, float startWidth, float endWidth, Color startColor, Color endColor)
    {
        Vector3 side = default;
        var color = startColor;
        for (int i = 0; i < points.Length; i++)
        {
            float way = points.Length < 2 ? 0 : i / (points.Length - 1f);
            var direction = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            if (!Along(direction, points[i], view, float.Lerp(startWidth, endWidth, way) / 2, out var next))
                next = side;
            var nextColor = Color.Lerp(startColor, endColor, way);
            if (i > 0)
                quads.Add(texture, part, points[i - 1] - side, points[i] - next, points[i] + next, points[i - 1] + side, color, nextColor, 0);
            (side, color) = (next, nextColor);
        }
    }

    private void Flat(uint texture, in Rect part, in Rect rect, Renderer renderer, Color color)
    {
        var node = renderer.Node;
        Vector3 At(float x, float y) => node.ToWorldPoint(new Vector3(x, y, 0));
        quads.Add(
            texture, part, At(rect.X, rect.Y), At(rect.Max.X, rect.Y), At(rect.Max.X, rect.Max.Y), At(rect.X, rect.Max.Y),
            color * (renderer.SharedMaterial?.Color ?? Color.White));
    }

    /// <summary>Half the width of something long, so that it shows its face to the eye; false when it is seen from its end.</summary>
    private static bool Along(Vector3 direction, Vector3 place, CameraView view, float half, out Vector3 side)
    {
        side = Vector3.Cross(direction, view.Reach == default ? view.Forward : place - view.Eye);
        float length = side.Length();
        if (length < 1e-6f)
            return false;
        side *= half / length;
        return true;
    }
}
