using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// What controls paint with: a canvas in units of the interface with y pointing down, and everything the theme knows to draw.
/// </summary>
public sealed class Brush
{
    private static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly SKSamplingOptions Finest = new(SKCubicResampler.Mitchell);
    private static readonly SKSamplingOptions Shrinking = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly PictureCache pictures;
    private readonly Func<RenderTarget, SKImage?> pictureOf;

    private readonly LatelyUsed<(Color Tint, bool IsShadow, float Gray), SKColorFilter> filters = new(x => MakeFilter(x.Tint, x.IsShadow, x.Gray));
    private readonly LatelyUsed<(Skin Skin, SKRect Area), SKPath> shapes = new(x => SkinPainter.ShapeOf(x.Skin, x.Area));

    /// <summary>Used for everything, so that painting leaves no garbage.</summary>
    private readonly SKPaint paint = new();

    private bool waitsForPictures;

    internal Brush(PictureCache pictures, Theme theme, Func<RenderTarget, SKImage?> pictureOf)
    {
        (this.pictures, Theme, this.pictureOf) = (pictures, theme, pictureOf);
        Canvas = null!;
    }

    public SKCanvas Canvas { get; private set; }

    public Theme Theme { get; }

    /// <summary>Pixels a unit, as long as nothing on the way is scaled.</summary>
    public float Scale { get; internal set; } = 1;

    /// <summary>Opacity of what is painted now.</summary>
    public float Alpha { get; internal set; } = 1;

    /// <summary>The share of their colours that pictures painted now have lost.</summary>
    internal float Gray { get; set; }

    /// <summary>What is painted now may be solid; false within a group that shines through.</summary>
    internal bool IsSolid { get; set; } = true;

    /// <summary>Something painted so far hides the whole screen.</summary>
    internal bool HidesScreen { get; private set; }

    /// <summary>Paints everything anew, on this.</summary>
    /// <param name="waitsForPictures">Also for those that have to be decoded first; else they are there the next time.</param>
    internal void Begin(SKCanvas canvas, bool waitsForPictures) => (Canvas, HidesScreen, this.waitsForPictures) = (canvas, false, waitsForPictures);

    /// <summary>Notes whether something opaque leaves anything of the screen to be seen.</summary>
    internal void NoteOpaque(SKRect area, Screen screen)
    {
        if (!IsSolid || Alpha < 1)
            return;
        var covered = Canvas.TotalMatrix.MapRect(area);
        covered.Inflate(0.5f, 0.5f);
        HidesScreen |= covered.Contains(new SKRect(0, 0, screen.Width, screen.Height))
            && Canvas.DeviceClipBounds.Width >= screen.Width && Canvas.DeviceClipBounds.Height >= screen.Height;
    }

    public void DrawSkin(string name, SKRect area, Color tint)
    {
        if (!Theme.Skins.TryGetValue(name, out var skin))
            return;
        var (margin, end) = (SkinPainter.MarginOf(skin), SkinPainter.EndOf(skin, area.Height));
        DrawKept(skin, area, tint, margin, static (canvas, place, look) => SkinPainter.Draw(canvas, (Skin)look, place), end: end);
    }

    public void DrawIcon(Icon icon, SKRect area, Color tint, bool isShadow = false)
    {
        float size = Math.Min(area.Width, area.Height);
        var place = SKRect.Create(area.MidX - size / 2, area.MidY - size / 2, size, size);
        DrawKept(icon, place, tint, 4 + size / 8, static (canvas, room, look) => IconPainter.Draw(canvas, (Icon)look, room), isShadow);
    }

    /// <summary>Draws a part of a picture, from its top left corner in pixels.</summary>
    public void DrawTexture(Texture texture, SKRect part, SKRect area, Color tint, bool isShadow = false)
    {
        if (area.Width <= 0 || area.Height <= 0)
            return;
        if (texture is not RenderTarget && part == new SKRect(0, 0, texture.Width, texture.Height) && !IsCoarse(part.Width, area.Width * Scale))
        {
            if (texture.HasPixels)
                DrawKept(texture, area, tint, 0, DrawScaled, isShadow, texture.Version);
            return;
        }

        if (texture is RenderTarget target)
        {
            if (pictureOf(target) is { } picture)
                Canvas.DrawImage(picture, part, area, Smooth, PaintFor(tint, isShadow));
        }
        else if (texture.HasPixels && FindImage(texture) is { } image)
        {
            Canvas.DrawImage(image, part, area, BestFor(part.Width, area.Width * Scale), PaintFor(tint, isShadow));
        }
    }

    /// <summary>Repeats a picture over an area.</summary>
    public void DrawTiles(Texture texture, SKRect area, SKMatrix toArea, Color tint)
    {
        if ((texture is RenderTarget target ? pictureOf(target) : FindImage(texture)) is not { } tile)
            return;
        using var shader = tile.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Smooth, toArea);
        var tiles = PaintFor(tint);
        tiles.Shader = shader;
        Canvas.DrawRect(area, tiles);
    }

    /// <summary>Draws triangles, with smooth edges.</summary>
    /// <param name="mesh">The same object as last time is not drawn anew unless it was cleared between.</param>
    /// <param name="area">What it covers.</param>
    /// <param name="texture">White when there is none.</param>
    public void DrawMesh(FlatMesh mesh, SKRect area, Texture? texture)
    {
        int width = (int)MathF.Ceiling(area.Width * Scale), height = (int)MathF.Ceiling(area.Height * Scale);
        if (width <= 0 || height <= 0)
            return;
        var image = pictures.Get(mesh, width, height, 1, Scale, DrawSmooth, mesh.Version);
        Canvas.DrawImage(image, SKRect.Create(area.Left - 1 / Scale, area.Top - 1 / Scale, image.Width / Scale, image.Height / Scale), Smooth, PaintFor(Color.White));

        void DrawSmooth(SKCanvas canvas, SKRect room, object look)
        {
            const int finer = 4;
            var info = new SKImageInfo((width + 2) * finer, (height + 2) * finer, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info);
            surface.Canvas.Scale(Scale * finer);
            surface.Canvas.Translate(1 / Scale - area.Left, 1 / Scale - area.Top);
            mesh.Draw(surface.Canvas, texture == null ? null : ImageOf(texture));
            using var large = surface.Snapshot();
            canvas.DrawImage(large, SKRect.Create(-1 / Scale, -1 / Scale, (width + 2) / Scale, (height + 2) / Scale), Shrinking);
        }
    }

    /// <summary>An opaque paint for pictures, with the current opacity and a tint, or for their shadows in that colour. It holds until the next one.</summary>
    public SKPaint PaintFor(Color tint, bool isShadow = false)
    {
        paint.Reset();
        paint.IsAntialias = true;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * Math.Clamp(Alpha * tint.A, 0, 1)));
        tint.A = 1;
        if (isShadow || Gray > 0 || tint != Color.White)
            paint.ColorFilter = filters[(tint, isShadow, Gray)];
        return paint;
    }

    /// <summary>The edge of a surface that takes up an area; it belongs to the brush.</summary>
    internal SKPath ShapeOf(Skin skin, SKRect area) => shapes[(skin, area)];

    /// <summary>Draws something that looks the same as last time by its picture, unless its version has changed.</summary>
    /// <param name="margin">Room around it for shadows.</param>
    /// <param name="end">How much of it on the left and on the right is drawn; all between looks the same and is stretched.</param>
    internal void DrawKept(
        object look, SKRect area, Color tint, float margin, PictureCache.Draw draw, bool isShadow = false, int version = 0, float end = float.PositiveInfinity)
    {
        int width = (int)MathF.Round(area.Width * Scale), height = (int)MathF.Round(area.Height * Scale), room = (int)MathF.Ceiling(margin * Scale);
        if (width <= 0 || height <= 0)
            return;
        var place = SKRect.Create(area.Left - room / Scale, area.Top - room / Scale, (width + 2 * room) / Scale, (height + 2 * room) / Scale);
        int left = (int)MathF.Ceiling(Math.Min(end, area.Width) * Scale), stretched = Math.Max(0, width - left * 2 - 1);
        width -= stretched;
        if (Canvas.QuickReject(place))
        {
            // It may be on its way into sight, such as a window in the frame before it is shown. What changes would be drawn too early.
            if (look is Skin or Icon or Texture { IsFile: true })
                pictures.Prepare(look, width, height, room, Scale, draw, version);
            return;
        }

        var image = IsWaitedFor(look) ? pictures.Get(look, width, height, room, Scale, draw, version) : pictures.GetLater(look, width, height, room, Scale, draw, version);
        if (image == null)
            return;
        var sampling = Align(ref place);
        if (stretched == 0)
            Canvas.DrawImage(image, place, sampling, PaintFor(tint, isShadow));
        else
            DrawStretched(image, room + left, stretched, place, sampling.Filter, PaintFor(tint, isShadow));
    }

    /// <summary>Pixels that lie on pixels stay sharp.</summary>
    private SKSamplingOptions Align(ref SKRect place)
    {
        var matrix = Canvas.TotalMatrix;
        if (matrix is not { SkewX: 0, SkewY: 0 } || MathF.Abs(matrix.ScaleX - Scale) >= 1e-4f)
            return Smooth;
        var corner = matrix.MapPoint(place.Left, place.Top);
        place.Offset((MathF.Round(corner.X) - corner.X) / Scale, (MathF.Round(corner.Y) - corner.Y) / Scale);
        return Exact;
    }

    /// <summary>Draws a picture broader than it is, by so many pixels, all of them like its column <paramref name="middle"/>.</summary>
    private void DrawStretched(SKImage image, int middle, int added, SKRect place, SKFilterMode filter, SKPaint look)
    {
        Canvas.Save();
        Canvas.Translate(place.Left, place.Top);
        Canvas.Scale(1 / Scale);
        Canvas.DrawImageNinePatch(image, SKRectI.Create(middle, 0, 1, image.Height), SKRect.Create(image.Width + added, image.Height), filter, look);
        Canvas.Restore();
    }

    private bool IsWaitedFor(object look) => waitsForPictures || look is not Texture { IsFile: true };

    private SKImage? FindImage(Texture texture) => IsWaitedFor(texture)
        ? ImageOf(texture)
        : pictures.GetLater(texture, texture.Width, texture.Height, 0, 1, DrawPixels, texture.Version, isResized: true);

    private SKImage ImageOf(Texture texture) => pictures.Get(texture, texture.Width, texture.Height, 0, 1, DrawPixels, texture.Version, isResized: true);

    private static SKColorFilter MakeFilter(Color tint, bool isShadow, float gray)
    {
        if (gray == 0)
            return Tinted();
        var grey = SkiaColors.GreyFilter(gray);
        return isShadow || tint != Color.White ? SKColorFilter.CreateCompose(grey, Tinted()) : grey;

        SKColorFilter Tinted() => SKColorFilter.CreateBlendMode(tint.ToSkia(), isShadow ? SKBlendMode.SrcIn : SKBlendMode.Modulate);
    }

    /// <summary>Down to half the size every pixel counts anyway; smaller copies to shrink from take long to make.</summary>
    private static SKSamplingOptions BestFor(float from, float to) => from > to * 2 ? Shrinking : from > to * 1.2f || IsCoarse(from, to) ? Smooth : Finest;

    /// <summary>It is enlarged so much, as what is blurred behind a window, that no care makes it finer.</summary>
    private static bool IsCoarse(float from, float to) => from * 3 < to;

    private static void DrawPixels(SKCanvas canvas, SKRect area, object look)
    {
        using var image = ((Texture)look).ToImage();
        canvas.DrawImage(image, 0, 0, Smooth);
    }

    private static void DrawScaled(SKCanvas canvas, SKRect area, object look)
    {
        using var image = ((Texture)look).ToImage();
        canvas.DrawImage(image, area, BestFor(image.Width, area.Width * canvas.TotalMatrix.ScaleX));
    }
}
