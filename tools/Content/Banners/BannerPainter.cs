/*
 * Draws a banner onto a canvas that the constructor has moved and scaled, so that the painting
 * methods work in hundredths of the height with x = 0 in the middle. Paint is called once for each
 * line and picks the method by the line's kind; what comes later covers what came before. Methods
 * that move or scale the canvas save and restore it, so the next line finds it unchanged. The
 * exception is the tile, whose clip stays for all lines after it.
 */
using System.Numerics;
using ContentTool.Models.Definitions;
using ContentTool.Models.Pictures;
using Material.Icons;
using SceneEngine.Models;
using SkiaSharp;

namespace ContentTool.Banners;

/// <summary>
/// Paints one banner, line by line, from back to front: <c>sky</c>, <c>sun</c>, <c>rays</c>, <c>stars</c>, <c>cloud</c>, <c>hill</c>,
/// <c>model</c>, <c>disc</c>, <c>tile</c>, <c>glyph</c> and <c>trail</c>. All is measured in hundredths of the height: x from the middle, y from the
/// top. So one background suits any width.
/// </summary>
internal sealed class BannerPainter
{
    private const float Height = 100;

    private readonly SKCanvas canvas;
    private readonly Func<string, (ModelDefinition Definition, ModelData Model)> models;
    private readonly float scale;
    private readonly float half;

    public BannerPainter(SKCanvas canvas, float width, float height, Func<string, (ModelDefinition Definition, ModelData Model)> models)
    {
        (this.canvas, this.models, scale, half) = (canvas, models, height / Height, width / height * Height / 2);
        // The move comes before the scale because it is given in pixels.
        canvas.Translate(width / 2, 0);
        canvas.Scale(scale);
    }

    public void Paint(DefinitionLine line)
    {
        switch (line.Kind)
        {
            case "sky":
                PaintSky(line);
                break;
            case "sun":
                PaintSun(line);
                break;
            case "rays":
                PaintRays(line);
                break;
            case "stars":
                PaintStars(line);
                break;
            case "cloud":
                PaintCloud(line);
                break;
            case "hill":
                PaintHill(line);
                break;
            case "trail":
                PaintTrail(line);
                break;
            case "model":
                PaintModel(line);
                break;
            case "disc":
                PaintDisc(line);
                break;
            case "tile":
                PaintTile(line);
                break;
            case "glyph":
                PaintGlyph(line);
                break;
            default:
                throw new FormatException($"unknown word '{line.Kind}'");
        }
    }

    /// <summary>
    /// Parts of the colour must lie within 0 to 1. The cast cuts off the fraction, so 0.5 becomes
    /// 127.
    /// </summary>
    private static SKColor Color(Vector3 c, float alpha = 1) =>
        new((byte)(c.X * 255), (byte)(c.Y * 255), (byte)(c.Z * 255), (byte)(alpha * 255));

    private static SKPoint Place(DefinitionLine line) => new(line.Numbers("at")[0], line.Numbers("at")[1]);

    private static SKPaint Glow(SKPoint middle, float radius, Vector3 colour, float alpha)
    {
        // Drops to 0.3 of its strength at 0.4 of the radius and to nothing at the rim. The last
        // step keeps the colour and loses only its alpha, so the fade does not change hue, and
        // beyond the rim nothing shows.
        SKColor[] fading = [Color(colour, alpha), Color(colour, alpha * 0.3f), Color(colour, 0)];
        return new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(middle, radius, fading, [0, 0.4f, 1], SKShaderTileMode.Clamp) };
    }

    /// <summary>Filled with colours that change from one height to another.</summary>
    private static SKPaint Fall(float top, float bottom, params SKColor[] colours) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), colours, SKShaderTileMode.Clamp),
    };

    private static SKPaint Fall(float top, float bottom, Vector3[] colours) => Fall(top, bottom, [.. colours.Select(x => Color(x))]);

    private void PaintSky(DefinitionLine line)
    {
        using var paint = Fall(0, Height, line.Colours("", 2));
        canvas.DrawRect(-half, 0, half * 2, Height, paint);
    }

    private void PaintSun(DefinitionLine line)
    {
        var (at, radius, colours) = (Place(line), line.Number("size", 12), line.Colours("", 2));
        using var halo = Glow(at, radius * 3.2f, colours[1], 0.75f);
        using var disc = new SKPaint { IsAntialias = true, Color = Color(colours[0]) };
        canvas.DrawCircle(at, radius * 3.2f, halo);
        canvas.DrawCircle(at, radius, disc);
    }

    private void PaintRays(DefinitionLine line)
    {
        const int Count = 16;
        // Width and height together are longer than the diagonal, so rays from a place inside the
        // picture end beyond its borders. The glow has already faded out at 0.55 of that length.
        var (at, reach) = (Place(line), half * 2 + Height);
        using var paint = Glow(at, reach * 0.55f, line.Colours("", 1)[0], line.Number("strength", 0.5f));
        for (int i = 0; i < Count; i++)
        {
            // This half is half a ray's angle in radians and hides the field of the same name. The
            // sine shifts each ray by up to a quarter of a step, the same way each time.
            // Neighbours stay at least half a step, about 0.196, apart, which is more than the
            // 0.17 that a ray is wide, so they do not overlap.
            float angle = (i + 0.25f * MathF.Sin(i * 7)) * MathF.Tau / Count, half = 0.085f;
            using var path = new SKPathBuilder();
            path.MoveTo(at);
            path.LineTo(at.X + MathF.Cos(angle - half) * reach, at.Y + MathF.Sin(angle - half) * reach);
            path.LineTo(at.X + MathF.Cos(angle + half) * reach, at.Y + MathF.Sin(angle + half) * reach);
            path.Close();
            using var ray = path.Detach();
            canvas.DrawPath(ray, paint);
        }
    }

    /// <summary>Four-pointed ones, the same as on the interface's surfaces.</summary>
    private void PaintStars(DefinitionLine line)
    {
        // The seed from the line keeps the stars in place from one run to the next. Each star
        // takes five numbers in a fixed order: alpha, x, y and two for its size. Another draw in
        // between would move all the stars.
        var luck = new Random((int)line.Number("seed", 3));
        var colour = line.Colours("", 1)[0];
        using var star = SKPath.ParseSvgPathData("M0 -10C1 -2 2 -1 10 0C2 1 1 2 0 10C-1 2 -2 1 -10 0C-2 -1 -1 -2 0 -10z");
        for (int i = (int)line.Number("count", 20); i > 0; i--)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Color(colour, 0.35f + 0.6f * luck.NextSingle()) };
            canvas.Save();
            canvas.Translate((luck.NextSingle() * 2 - 1) * half, luck.NextSingle() * Height * line.Number("down", 1));
            // The product of two draws favours small stars. The factor lies between 0.135 and
            // 0.585, so the points reach 1.35 to 5.85 units from the middle.
            canvas.Scale((0.3f + luck.NextSingle() * luck.NextSingle()) * 0.45f);
            canvas.DrawPath(star, paint);
            canvas.Restore();
        }
    }

    private void PaintCloud(DefinitionLine line)
    {
        (float X, float Y, float Radius)[] balls = [(0, 0, 34), (-42, 12, 24), (40, 10, 27), (-18, -14, 26), (20, -18, 28), (70, 18, 16),
            (-70, 20, 15)];
        var colours = line.Colours("", 2);
        canvas.Save();
        canvas.Translate(Place(line).X, Place(line).Y);
        // The balls span 171 units from left to right, so a cloud of size 1 is about 43 wide.
        canvas.Scale(line.Number("size", 1) / 4);
        using var low = new SKPaint { IsAntialias = true, Color = Color(colours[1]) };
        using var high = new SKPaint { IsAntialias = true, Color = Color(colours[0]) };
        // All the low balls come before the first high one. Drawn in pairs, each ball would lay
        // its shadow over its neighbour; this way the low colour shows only as a rim, mostly along
        // the underside.
        foreach (var (x, y, radius) in balls)
            canvas.DrawCircle(x, y + 5, radius, low);
        foreach (var (x, y, radius) in balls)
            canvas.DrawCircle(x - 2, y - 1, radius * 0.93f, high);
        canvas.Restore();
    }

    /// <summary>Land across the whole width, as high as its heights from left to right say.</summary>
    private void PaintHill(DefinitionLine line)
    {
        float[] heights = line.Numbers("heights");
        // Heights are spread evenly from the left border to the right, which takes at least two of
        // them. With a half of 150, four heights stand 100 apart.
        float step = half * 2 / (heights.Length - 1);
        using var builder = new SKPathBuilder();
        builder.MoveTo(-half, Height);
        builder.LineTo(-half, Height - heights[0]);
        for (int i = 1; i < heights.Length; i++)
        {
            float x = i * step - half, y = Height - heights[i], before = Height - heights[i - 1];
            // Both control points lie halfway across, each level with its own end. The curve is
            // therefore flat at every height given, joins the next without a kink and does not
            // rise above the higher end.
            builder.CubicTo(x - step / 2, before, x - step / 2, y, x, y);
        }

        builder.LineTo(half, Height);
        builder.Close();
        using var path = builder.Detach();
        // The first colour starts at the hill's highest point rather than at the top of the
        // picture, so low hills show the full change of colour too.
        var bounds = path.TightBounds;
        using var paint = Fall(bounds.Top, Height, line.Colours("", 2));
        canvas.DrawPath(path, paint);
    }

    /// <summary>The round ground of small signs, as the interface's icons have it.</summary>
    private void PaintDisc(DefinitionLine line)
    {
        var colours = line.Colours("", 3);
        using var edge = new SKPaint { IsAntialias = true, Color = Color(colours[2]) };
        using var face = Fall(8, 92, colours[..2]);
        using var light = Fall(10, 50, SKColors.White.WithAlpha(110), SKColors.White.WithAlpha(6));
        // Edge, face and light lie on top of each other in this order. The face is 5 units smaller
        // than the edge, which leaves a ring of the third colour. Place and size are fixed and
        // ignore the width of the banner.
        canvas.DrawCircle(0, 50, 48, edge);
        canvas.DrawCircle(0, 50, 43, face);
        canvas.DrawOval(new SKRect(-34, 10, 34, 52), light);
    }

    /// <summary>The ground of a program's icon, with round corners that cut off whatever follows; its colours go from the light in it outwards.</summary>
    private void PaintTile(DefinitionLine line)
    {
        SKColor[] colours = [.. line.Colours("", 3).Select(x => Color(x))];
        using var shape = new SKRoundRect(new SKRect(-half, 0, half, Height), 22);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(new SKPoint(0, 35), 75, colours, [0, 0.4f, 1], SKShaderTileMode.Clamp),
        };
        canvas.DrawRoundRect(shape, paint);
        // The clip is left on the canvas on purpose of the lines that follow; lines painted before
        // the tile are not cut by it.
        canvas.ClipRoundRect(shape, antialias: true);
    }

    /// <summary>A sign of the icon package, by its name.</summary>
    private void PaintGlyph(DefinitionLine line)
    {
        const float Box = 24;
        // The name must match the package's spelling, capitals included.
        var kind = Enum.TryParse<MaterialIconKind>(line.Subject, out var found) ? found
            : throw new FormatException($"there is no sign '{line.Subject}'");
        var colours = line.Colours("", 2);
        using var path = SKPath.ParseSvgPathData(MaterialIconDataProvider.GetData(kind));
        using var outline = new SKPaint
        {
            IsAntialias = true,
            Color = Color(line.Colours("outline", 1)[0]),
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2.2f,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var face = Fall(0, Box, colours);
        float wide = line.Number("size", 60);
        canvas.Save();
        // Centres the sign at x 0, y 50: a size of 60 covers -30 to 30 across and 20 to 80 down.
        canvas.Translate(-wide / 2, 50 - wide / 2);
        canvas.Scale(wide / Box);
        // The outline goes first and the face covers its inner half. Of the stroke's 2.2 box units
        // 1.1 remain outside, which is 2.75 units at a size of 60. The face's colours also run
        // over the box's 24 units, since they are scaled with it.
        canvas.DrawPath(path, outline);
        canvas.DrawPath(path, face);
        canvas.Restore();
    }

    /// <summary>A way from place to place, with a round clearing at each.</summary>
    private void PaintTrail(DefinitionLine line)
    {
        // The numbers come in pairs of x and y, and at least one pair is needed to start the way.
        SKPoint[] places = [.. line.Numbers("through").Chunk(2).Select(x => new SKPoint(x[0], x[1]))];
        var colours = line.Colours("", 2);
        float wide = line.Number("size", 4);
        using var builder = new SKPathBuilder();
        builder.MoveTo(places[0]);
        for (int i = 1; i < places.Length; i++)
        {
            float middle = (places[i - 1].Y + places[i].Y) / 2;
            // The control points sit straight above or below the ends, at the middle height, so
            // the way leaves and reaches each place upright and bends smoothly through it. Two
            // places at the same height are joined by a straight line.
            builder.CubicTo(places[i - 1].X, middle, places[i].X, middle, places[i].X, places[i].Y);
        }

        using var path = builder.Detach();
        // The wider pass in the second colour is finished before the first colour starts, so the
        // way and its clearings run into each other inside one common rim. The rim is 0.6 on each
        // side: half of the extra stroke width, and the same added to the radii of the clearings.
        foreach (var (colour, extra) in new[] { (colours[1], 1.2f), (colours[0], 0f) })
        {
            using var way = new SKPaint
            {
                IsAntialias = true,
                Color = Color(colour),
                Style = SKPaintStyle.Stroke,
                StrokeWidth = wide + extra,
                StrokeCap = SKStrokeCap.Round
            };
            using var clearing = new SKPaint { IsAntialias = true, Color = Color(colour) };
            canvas.DrawPath(path, way);
            foreach (var place in places)
                canvas.DrawOval(place.X, place.Y, wide * 1.9f + extra / 2, wide * 1.15f + extra / 2, clearing);
        }
    }

    /// <summary>A model in a moment of a clip; it stands at the place given and fills a square so wide.</summary>
    private void PaintModel(DefinitionLine line)
    {
        var (definition, model) = models(line.Subject);
        // Yaw and pitch fall back to the model's own portrait, but the moment falls back to 0.1.
        // The clip is the first in the list that the line mentions; if it mentions none, the last
        // in the list is taken.
        var portrait = definition.Portrait with
        {
            Yaw = line.Number("yaw", definition.Portrait.Yaw),
            Pitch = line.Number("pitch", definition.Portrait.Pitch),
            Moment = line.Number("moment", 0.1f),
            Clip = Portrait.Clips.First(x => line.Has(x) || x == Portrait.Clips[^1]),
        };
        float wide = line.Number("size", 80);
        var foot = Place(line);
        // Drawn at the size it will have in pixels, so that it stays sharp: a size of 80 at a
        // scale of 2 gives 160.
        using var picture = Portrayer.Draw(model, portrait, (int)(wide * scale), background: false);
        using var image = SKImage.FromBitmap(picture);
        if (!line.Has("floats"))
        {
            using var shade = Glow(default, wide * 0.42f, new Vector3(0.17f, 0.11f, 0.27f), 0.6f);
            canvas.Save();
            canvas.Translate(foot.X, foot.Y - wide * 0.045f);
            // Flattens the round glow into a shadow on the ground. For a size of 80 it reaches
            // 33.6 to each side and about 7.4 up and down. It is painted before the model so that
            // the model stands on it.
            canvas.Scale(1, 0.22f);
            canvas.DrawCircle(0, 0, wide * 0.42f, shade);
            canvas.Restore();
        }

        canvas.Save();
        // The picture hangs from this point, one width above the foot, so its lower border meets
        // the place given. Since it reaches equally far to both sides, mirroring turns it over on
        // the spot.
        canvas.Translate(foot.X, foot.Y - wide);
        if (line.Has("mirrored"))
            canvas.Scale(-1, 1);
        canvas.DrawImage(image, new SKRect(-wide / 2, 0, wide / 2, wide), new SKSamplingOptions(SKFilterMode.Linear));
        canvas.Restore();
    }
}
