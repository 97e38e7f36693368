using SceneEngine;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>The small white pictures that effects are made of, all in one texture. Effects give them their colours.</summary>
internal sealed class EffectPictures
{
    private const int Width = 1024;
    private const int Height = 2048;
    private const int SmallSize = 256;
    private const int LargeSize = 512;

    /// <summary>Keeps neighbours out of the smaller copies.</summary>
    private const int Margin = 3;

    private static readonly (string Name, Action<SKCanvas> Draw)[] Small =
    [
        ("dot", c => Glow(c, 122, (0, 1), (0.25f, 0.82f), (0.5f, 0.38f), (0.75f, 0.1f), (1, 0))),
        ("glow", c => Glow(c, 122, (0, 1), (0.1f, 1), (0.18f, 0.72f), (0.38f, 0.3f), (0.68f, 0.08f), (1, 0))),
        ("star", Star),
        ("streak", Streak),
        ("ring", c => Stack(4, (k, p) => Stroke(c, p, 26 - k * 6, x => c.DrawCircle(0, 0, 104, x)), 50)),
        ("puff", Puff),
        ("flame", Flame),
        ("shard", Shard),
        ("snow", Snow),
        ("beam", Beam),
        ("leaf", Leaf),
        ("lens", Lens),
        ("arc", c => Stack(3, (k, p) => Stroke(c, p, 34 - k * 13, x => Path(c, "M-104 30L-60 -30L-34 16L6 -40L30 22L64 -20L104 26", x)), 70)),
        ("plus", Plus),
        ("bubble", Bubble),
        ("chip", Chip),
    ];

    private static readonly (string Name, Action<SKCanvas> Draw)[] Large = [("rune", Rune), ("shock", Shock), ("target", Target), ("burst", Burst)];

    private readonly Dictionary<string, Rect> places = new(StringComparer.Ordinal);

    public EffectPictures()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(SKColors.Transparent);
        for (int i = 0; i < Small.Length; i++)
            Add(surface.Canvas, Small[i], i % 4 * SmallSize, i / 4 * SmallSize, SmallSize);
        for (int i = 0; i < Large.Length; i++)
            Add(surface.Canvas, Large[i], i % 2 * LargeSize, 4 * SmallSize + i / 2 * LargeSize, LargeSize);
        byte[] pixels = new byte[Width * Height * 4];
        using var image = surface.Snapshot();
        unsafe
        {
            fixed (byte* first = pixels)
                image.ReadPixels(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), (nint)first, Width * 4, 0, 0);
        }

        Texture = new Texture("effects", Width, Height, pixels);
    }

    public Texture Texture { get; }

    /// <summary>Where a picture lies in the texture, 0 to 1; an unknown name gives the plain dot.</summary>
    public Rect this[string name] => places.TryGetValue(name, out var place) ? place : places["dot"];

    private void Add(SKCanvas canvas, (string Name, Action<SKCanvas> Draw) picture, int left, int top, int size)
    {
        canvas.Save();
        canvas.Translate(left + size / 2, top + size / 2);
        int half = size / 2 - Margin;
        canvas.ClipRect(new SKRect(-half, -half, half, half));
        picture.Draw(canvas);
        canvas.Restore();
        places[picture.Name] = new Rect(
            (left + Margin) / (float)Width, 1 - (top + size - Margin) / (float)Height, half * 2 / (float)Width, half * 2 / (float)Height);
    }

    private static SKPaint White(byte alpha = 255) => new() { IsAntialias = true, Color = SKColors.White.WithAlpha(alpha) };

    private static SKPaint Grey(byte red, byte green, byte blue) => new() { IsAntialias = true, Color = new SKColor(red, green, blue) };

    private static SKColor[] Fade(params IEnumerable<float> alphas) => [.. alphas.Select(x => SKColors.White.WithAlpha((byte)(x * 255)))];

    private static void Path(SKCanvas canvas, FormattableString data, SKPaint paint) => Path(canvas, FormattableString.Invariant(data), paint);

    private static void Path(SKCanvas canvas, string data, SKPaint paint)
    {
        using var path = SKPath.ParseSvgPathData(data);
        canvas.DrawPath(path, paint);
    }

    private static void Glow(SKCanvas canvas, float radius, params (float Place, float Alpha)[] steps)
    {
        using var paint = White();
        paint.Shader = SKShader.CreateRadialGradient(
            default, radius, Fade(steps.Select(x => x.Alpha)), [.. steps.Select(x => x.Place)], SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, radius, paint);
    }

    /// <summary>The same several times, each thinner than the one before and the last one full: a soft border.</summary>
    private static void Stack(int layers, Action<int, SKPaint> draw, byte softAlpha)
    {
        for (int i = 0; i < layers; i++)
        {
            using var paint = White(i == layers - 1 ? (byte)255 : softAlpha);
            draw(i, paint);
        }
    }

    private static void Stroke(SKCanvas canvas, SKPaint paint, float width, Action<SKPaint> draw)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin, paint.StrokeCap) = (SKPaintStyle.Stroke, width, SKStrokeJoin.Round, SKStrokeCap.Round);
        draw(paint);
    }

    private static void Star(SKCanvas canvas)
    {
        Glow(canvas, 80, (0, 0.75f), (0.35f, 0.25f), (1, 0));
        using var paint = White();
        Path(canvas, "M0 -120C7 -22 22 -7 120 0C22 7 7 22 0 120C-7 22 -22 7 -120 0C-22 -7 -7 -22 0 -120z", paint);
    }

    private static void Lens(SKCanvas canvas)
    {
        Glow(canvas, 110, (0, 1), (0.12f, 0.8f), (0.4f, 0.22f), (1, 0));
        using var paint = White(230);
        for (int i = 0; i < 8; i++)
        {
            Path(canvas, $"M0 {(i % 2 == 0 ? -122 : -70)}L5 0L-5 0z", paint);
            canvas.RotateDegrees(45);
        }
    }

    private static void Streak(SKCanvas canvas) => Stack(
        5,
        (k, paint) =>
        {
            float half = 26 - k * 5.5f;
            Path(canvas, $"M-122 0C-40 {-half * 0.4f} 70 {-half} 108 0C70 {half} -40 {half * 0.4f} -122 0z", paint);
        },
        60);

    /// <summary>A heap of balls, shaded from below.</summary>
    private static void Puff(SKCanvas canvas)
    {
        (float X, float Y, float Radius)[] balls = [(0, 6, 74), (-48, 18, 46), (50, 20, 48), (-30, -42, 48), (34, -40, 52), (0, 50, 50)];
        using var shade = Grey(176, 168, 205);
        using var outline = new SKPathBuilder();
        foreach (var (x, y, radius) in balls)
        {
            canvas.DrawCircle(x, y, radius, shade);
            outline.AddCircle(x, y, radius);
        }

        using var clip = outline.Detach();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var light = White();
        light.MaskFilter = blur;
        canvas.Save();
        canvas.ClipPath(clip, SKClipOperation.Intersect, true);
        foreach (var (x, y, radius) in balls)
            canvas.DrawCircle(x - 8, y - 14, radius * 0.86f, light);
        canvas.Restore();
    }

    private static void Flame(SKCanvas canvas)
    {
        const string Tongue = "M0 -122C26 -70 74 -36 74 28C74 84 40 116 0 116C-40 116 -74 84 -74 28C-74 0 -56 -18 -46 -44C-36 -26 -30 -22 -22 -26C-30 -60 -16 -92 0 -122z";
        using var edge = Grey(205, 190, 190);
        Path(canvas, Tongue, edge);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8);
        using var core = White();
        core.MaskFilter = blur;
        canvas.Scale(0.62f);
        canvas.Translate(0, 50);
        Path(canvas, Tongue, core);
    }

    private static void Shard(SKCanvas canvas)
    {
        foreach (var (data, bright) in new (string, byte)[]
        {
            ("M0 -118L44 -14L0 118L-44 -14z", 215), ("M0 -118L-44 -14L-6 10z", 255), ("M-44 -14L-6 10L0 118z", 190), ("M0 -118L44 -14L-6 10z", 235),
        })
        {
            using var paint = Grey(bright, bright, (byte)Math.Min(255, bright + 8));
            Path(canvas, data, paint);
        }
    }

    private static void Snow(SKCanvas canvas)
    {
        using var paint = White();
        for (int i = 0; i < 6; i++)
        {
            Stroke(canvas, paint, 13, x => Path(canvas, "M0 0L0 -104M0 -58L26 -84M0 -58L-26 -84", x));
            canvas.RotateDegrees(60);
        }
    }

    private static void Beam(SKCanvas canvas)
    {
        using var paint = White();
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, -122), new SKPoint(0, 122), Fade(0, 0.06f, 0.3f, 0.85f, 1, 0.85f, 0.3f, 0.06f, 0),
            [0, 0.2f, 0.36f, 0.45f, 0.5f, 0.55f, 0.64f, 0.8f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(-126, -122, 252, 244, paint);
    }

    private static void Leaf(SKCanvas canvas)
    {
        using var light = White();
        using var dark = Grey(190, 190, 200);
        Path(canvas, "M0 -110C60 -60 70 30 0 110C-70 30 -60 -60 0 -110z", light);
        Path(canvas, "M0 -110C60 -60 70 30 0 110z", dark);
    }

    private static void Plus(SKCanvas canvas)
    {
        using var paint = White();
        canvas.DrawRoundRect(-34, -104, 68, 208, 24, 24, paint);
        canvas.DrawRoundRect(-104, -34, 208, 68, 24, 24, paint);
    }

    private static void Bubble(SKCanvas canvas)
    {
        Glow(canvas, 110, (0, 0.12f), (0.7f, 0.18f), (0.9f, 0.75f), (0.97f, 0.9f), (1, 0));
        using var paint = White();
        canvas.DrawCircle(-40, -44, 17, paint);
    }

    private static void Chip(SKCanvas canvas)
    {
        using var dark = Grey(200, 196, 214);
        using var light = White();
        Path(canvas, "M-70 -60L30 -92L96 -10L40 84L-66 60z", dark);
        Path(canvas, "M-70 -60L30 -92L96 -10L0 0z", light);
    }

    /// <summary>Lines that shine: twice wide and faint, then thin and full.</summary>
    private static void Shining(SKCanvas canvas, float width, Action<SKPaint> draw)
    {
        foreach (var (wider, alpha) in new (float, byte)[] { (3.2f, 40), (2, 70), (1, 255) })
        {
            using var paint = White(alpha);
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.Stroke, width * wider);
            draw(paint);
        }
    }

    private static void Rune(SKCanvas canvas)
    {
        string[] signs =
        [
            "M-10 -14L-10 14M-10 -14L10 0L-10 2", "M0 -15L0 15M-10 -6L0 -15L10 -6", "M-10 -14L10 14M10 -14L-10 14", "M-9 14L-9 -14L9 4L9 -14",
            "M-10 -12L10 -12L-8 14L10 14", "M0 -15L10 0L0 15L-10 0z",
        ];
        Shining(canvas, 6, x => canvas.DrawCircle(0, 0, 236, x));
        Shining(canvas, 4, x => canvas.DrawCircle(0, 0, 196, x));
        Shining(canvas, 4, x => canvas.DrawCircle(0, 0, 92, x));
        Shining(canvas, 4, x => Path(canvas, "M0 -196L169.7 98L-169.7 98z", x));
        Shining(canvas, 4, x => Path(canvas, "M0 196L169.7 -98L-169.7 -98z", x));
        for (int i = 0; i < 24; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 15 + 7.5f);
            canvas.Translate(0, -216);
            canvas.Scale(0.85f);
            Shining(canvas, 4, x => Path(canvas, signs[i * 5 % signs.Length], x));
            canvas.Restore();
        }

        for (int i = 0; i < 6; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 60 + 30);
            Shining(canvas, 4, x => canvas.DrawCircle(0, -144, 17, x));
            canvas.Restore();
        }
    }

    private static void Shock(SKCanvas canvas) =>
        Glow(canvas, 250, (0, 0), (0.45f, 0), (0.72f, 0.16f), (0.86f, 0.5f), (0.92f, 1), (0.95f, 0.9f), (1, 0));

    private static void Target(SKCanvas canvas)
    {
        foreach (var (color, wider) in new[] { (new SKColor(46, 12, 66, 235), 13), (SKColors.White, 0) })
        {
            using var paint = new SKPaint { IsAntialias = true, Color = color, StrokeJoin = SKStrokeJoin.Round, Style = SKPaintStyle.Stroke, StrokeWidth = 20 + wider };
            canvas.DrawCircle(0, 0, 176, paint);
            (paint.Style, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, 6 + wider);
            for (int i = 0; i < 4; i++)
            {
                Path(canvas, "M-34 -240L34 -240L0 -146z", paint);
                canvas.RotateDegrees(90);
            }
        }
    }

    private static void Burst(SKCanvas canvas)
    {
        const int Rays = 22;
        using var paint = White();
        paint.Shader = SKShader.CreateRadialGradient(default, 250, Fade(1, 0.78f, 0), [0, 0.3f, 1], SKShaderTileMode.Clamp);
        for (int i = 0; i < Rays; i++)
        {
            // Uneven, but the same each time.
            float angle = (i + 0.3f * MathF.Sin(i * 7.3f)) * MathF.Tau / Rays, half = 0.08f + 0.03f * MathF.Sin(i * 4.1f), length = 200 + 50 * MathF.Sin(i * 2.7f);
            SKPoint At(float a, float r) => new(MathF.Cos(a) * r, MathF.Sin(a) * r);
            SKPoint left = At(angle - half, length * 0.7f), tip = At(angle, length), right = At(angle + half, length * 0.7f);
            Path(canvas, $"M0 0L{left.X} {left.Y}L{tip.X} {tip.Y}L{right.X} {right.Y}z", paint);
        }
    }
}
