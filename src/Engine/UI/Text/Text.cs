using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A text in a style of the theme. It keeps to its width: on one line it shrinks, down to <see cref="Min"/>; with <see cref="Wrap"/> it
/// goes on in the next line. <c>@key|a|b</c> stands for the key's text in the player's language with <c>{0}</c> and <c>{1}</c> filled in.
/// </summary>
[Element(Value = nameof(Value))]
public sealed class Text : Control
{
    /// <summary>From the middle of the line down to the baseline, so that capitals stand in the middle.</summary>
    private const float BaselineShare = 0.355f;

    private string value = "";
    private string style = TextStyle.Default;
    private TextAlign align = TextAlign.Center;
    private TextAlign upright = TextAlign.Center;
    private bool wrap;
    private int lines = int.MaxValue;
    private float min = 0.62f;
    private Color? color;
    private TextCase letters;
    private bool isTyped;

    [NotCopied]
    private Func<float, (float Lift, float Degrees)>? bend;

    [NotCopied]
    private List<TextLine>? laidOut;

    [NotCopied]
    private float laidOutWidth;

    /// <summary>A single line in full size looks the same in any width from its own on.</summary>
    [NotCopied]
    private float fitsFrom;

    [NotCopied]
    private float size;

    [NotCopied]
    private int textVersion;

    [NotCopied]
    private SKShader? inkGradient;

    [NotCopied]
    private (float Foot, float Size, TextStyle Style) gradientPlace;

    public string Value
    {
        get => value;
        set => Set(ref this.value, value ?? "");
    }

    /// <summary>The name of its style in the theme.</summary>
    public string Style
    {
        get => style;
        set => Set(ref style, value);
    }

    public TextAlign Align
    {
        get => align;
        set => Show(ref align, value);
    }

    /// <summary>Where the lines stand in a higher rectangle: left means above, right below.</summary>
    public TextAlign Upright
    {
        get => upright;
        set => Show(ref upright, value);
    }

    public bool Wrap
    {
        get => wrap;
        set => Set(ref wrap, value);
    }

    /// <summary>The most lines that a wrapped text may take before it shrinks.</summary>
    public int Lines
    {
        get => lines;
        set => Set(ref lines, value);
    }

    /// <summary>The smallest share of its size that it shrinks to, 1 at most.</summary>
    public float Min
    {
        get => min;
        set => Set(ref min, MathF.Min(value, 1));
    }

    /// <summary>The style's colour until another one is set.</summary>
    public override Color Color
    {
        get => color ?? StyleOf().Colors[0].ToColor();
        set => Show(ref color, value);
    }

    /// <summary>The colour that has been set; none leaves the style's.</summary>
    public Color? OwnColor
    {
        get => color;
        set => Show(ref color, value);
    }

    public TextCase Case
    {
        get => letters;
        set => Set(ref letters, value);
    }

    /// <summary>
    /// Lets the letters leave their line: for a place on it, in the element's own space, how far a letter there is lifted and how far it is turned.
    /// </summary>
    public Func<float, (float Lift, float Degrees)>? Bend
    {
        get => bend;
        set => Show(ref bend, value);
    }

    /// <summary>Shows what somebody has typed just as it is, on one line: keys and marks in it are letters like others.</summary>
    public bool IsTyped
    {
        get => isTyped;
        set => Set(ref isTyped, value);
    }

    /// <summary>How many lines it takes in its present width.</summary>
    public int LineCount => LayOut(Rect.Size.X - Rect.Padding.X - Rect.Padding.Z).Count;

    /// <summary>The text as it is read, without its key.</summary>
    public string Shown => isTyped ? value : Resolve(value);

    /// <summary>The name of the link at a place of the screen, in pixels; none between links.</summary>
    public string? LinkAt(Vector2 pixel)
    {
        if (Owner.GetCanvas() is not { } canvas)
            return null;
        var place = Rect.ToLocalPoint(new Vector3(canvas.FromPixels(pixel), 0));
        var local = Rect.LocalRect;
        var room = Unpadded(new SKRect(local.X, -local.Max.Y, local.Max.X, -local.Y));
        var broken = LayOut(room.Width);
        for (int i = 0; i < broken.Count; i++)
        {
            if (MathF.Abs(-place.Y - MiddleOf(i, broken.Count, room)) > size * StyleOf().LineHeight / 2)
                continue;
            float x = StartOf(broken[i], room);
            foreach (var run in broken[i].Runs)
            {
                if (place.X >= x + run.X && place.X <= x + run.X + run.Width)
                    return run.Link;
            }
        }

        return null;
    }

    /// <summary>Where a letter of a typed text begins, or where the text ends: from the left in the element's own space.</summary>
    public float StartOf(int letter)
    {
        var area = Rect.LocalRect;
        var room = Unpadded(new SKRect(area.X, -area.Max.Y, area.Max.X, -area.Y));
        return StartOf(LayOut(room.Width)[0], room) + WidthOf(value[..letter]);
    }

    protected override bool ReadAttribute(string name, string value)
    {
        switch (name)
        {
            case "text":
                Value = value.Replace("\\n", "\n");
                return true;
            case "style":
                Expect(value, Theme.Texts, "text style");
                return false;
            case "align":
                Align = Enum.Parse<TextAlign>(value, ignoreCase: true);
                return true;
            case "c":
                Color = Theme.ParseColor(value).ToColor();
                return true;
            default:
                return base.ReadAttribute(name, value);
        }
    }

    protected override Vector2 MeasureContent(float available)
    {
        var broken = LayOut(available);
        float width = 0;
        foreach (var line in broken)
            width = MathF.Max(width, line.Width);
        width = MathF.Ceiling(width) + 1;
        return new Vector2(MathF.Min(width, MathF.Max(available, 1)), MathF.Ceiling(broken.Count * size * StyleOf().LineHeight));
    }

    protected override void Paint(Brush brush, SKRect area)
    {
        var look = StyleOf();
        var room = Unpadded(area);
        var broken = LayOut(room.Width);
        for (int i = 0; i < broken.Count; i++)
            PaintLine(brush, broken[i], look, StartOf(broken[i], room), MiddleOf(i, broken.Count, room) + size * BaselineShare);
    }

    private SKRect Unpadded(SKRect area)
    {
        var pad = Rect.Padding;
        return new SKRect(area.Left + pad.X, area.Top + pad.Y, area.Right - pad.Z, area.Bottom - pad.W);
    }

    private float StartOf(TextLine line, SKRect room) => room.Left + (room.Width - line.Width) * Share(align);

    /// <summary>The height at which a line's middle stands; y points down.</summary>
    private float MiddleOf(int line, int count, SKRect room)
    {
        float height = size * StyleOf().LineHeight;
        return room.Top + (room.Height - height * count) * Share(upright) + height * (line + 0.5f);
    }

    private float WidthOf(string text) => StyleOf().Face.Shape(text, size, StyleOf().Tracking).Width;

    private static float Share(TextAlign align) => (int)align / 2f;

    private void PaintLine(Brush brush, TextLine line, TextStyle look, float x, float y)
    {
        var paint = brush.PaintFor(Color.White);
        paint.StrokeJoin = SKStrokeJoin.Round;
        float outline = look.OutlineWidth * size / look.Size;
        if (outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = outline;
        }

        if (look.ShadowDrop > 0)
            PaintGlyphs(brush, line, look, x, y, look.ShadowDrop, paint, look.ShadowColor);
        if (outline > 0)
            PaintGlyphs(brush, line, look, x, y, 0, paint, look.OutlineColor);
        paint.Style = SKPaintStyle.Fill;
        var gradient = color == null && look.Colors.Length > 1 ? GradientAt(y, look) : null;
        PaintGlyphs(brush, line, look, x, y, 0, paint, gradient != null ? SKColors.White : color?.ToSkia() ?? look.Colors[0], gradient, hasOwnColors: true);
        foreach (var run in line.Runs)
        {
            if (run.Icon != null)
                brush.DrawIcon(run.Icon, new SKRect(x + run.X + size * 0.05f, y - size * 0.95f, x + run.X + run.Width - size * 0.05f, y + size * 0.2f), Color.White);
        }
    }

    /// <param name="hasOwnColors">Parts that have a colour of their own show it.</param>
    private void PaintGlyphs(
        Brush brush, TextLine line, TextStyle look, float x, float y, float down, SKPaint paint, SKColor ink, SKShader? gradient = null, bool hasOwnColors = false)
    {
        foreach (var run in line.Runs)
        {
            if (run.Icon != null || run.Face.Shape(run.Text, size * run.Scale, look.Tracking).Glyphs is not { } glyphs)
                continue;
            var own = hasOwnColors ? run.Color : null;
            var shown = own ?? ink;
            paint.Shader = own == null ? gradient : null;
            paint.Color = shown.WithAlpha((byte)(shown.Alpha * brush.Alpha * (color?.A ?? 1)));
            if (bend == null)
                brush.Canvas.DrawText(glyphs, x + run.X, y + down, paint);
            else
                PaintBent(brush.Canvas, run, look, x + run.X, y, down, paint);
        }
    }

    /// <summary>The style's colours from the top of the letters to their foot; the same as long as they stand where they stood.</summary>
    private SKShader GradientAt(float y, TextStyle look)
    {
        if (gradientPlace != (y, size, look) || inkGradient == null)
        {
            inkGradient?.Dispose();
            inkGradient = look.Colors.Gradient(new SKRect(0, y - size * 0.74f, 0, y + size * 0.05f));
            gradientPlace = (y, size, look);
        }

        return inkGradient!;
    }

    /// <summary>Each letter stands where it would on the line, lifted and turned about the middle of its foot.</summary>
    private void PaintBent(SKCanvas canvas, TextRun run, TextStyle look, float x, float y, float down, SKPaint paint)
    {
        float letterSize = size * run.Scale;
        for (int i = 0, next; i < run.Text.Length; i = next)
        {
            next = i + System.Globalization.StringInfo.GetNextTextElementLength(run.Text, i);
            float start = run.Face.Shape(run.Text[..i], letterSize, look.Tracking).Width;
            var letter = run.Face.Shape(run.Text[i..next], letterSize, look.Tracking);
            if (letter.Glyphs == null)
                continue;
            float middle = x + start + letter.Width / 2;
            var (lift, degrees) = bend!(middle);
            canvas.Save();
            canvas.Translate(0, down - lift);
            canvas.RotateDegrees(-degrees, middle, y);
            canvas.DrawText(letter.Glyphs, x + start, y, paint);
            canvas.Restore();
        }
    }

    private TextStyle StyleOf() => Theme.FindText(style);

    private List<TextLine> LayOut(float width)
    {
        width = MathF.Max(width, 1);
        if (laidOut != null && (MathF.Abs(laidOutWidth - width) < 0.5f || width >= fitsFrom) && textVersion == Engine.Interface.TextVersion)
            return laidOut;
        (laidOutWidth, textVersion) = (width, Engine.Interface.TextVersion);
        string text = Shown;
        var look = StyleOf();
        size = look.Size;
        var broken = Break(width);
        if (wrap)
        {
            while ((broken.Count > lines || Widest() > width + 1) && size > look.Size * min)
            {
                size *= 0.94f;
                broken = Break(width);
            }

            // No single word in the last line: as narrow as the same number of lines allows.
            for (float narrow = width * 0.95f; broken.Count is > 1 and < 5 && narrow > width / 2; narrow *= 0.95f)
            {
                var tried = Break(narrow);
                if (tried.Count > broken.Count || tried.Max(x => x.Width) > width)
                    break;
                broken = tried;
            }
        }
        else if (Widest() > width)
        {
            size = MathF.Max(look.Size * min, look.Size * width / Widest() * 0.995f);
            broken = Break(width);
        }

        fitsFrom = broken.Count == 1 && size == look.Size ? Widest() : float.PositiveInfinity;
        return laidOut = broken;

        float Widest() => broken.Max(x => x.Width);
        List<TextLine> Break(float room) => isTyped
            ? [new TextLine([new TextRun(text, look.Face, null, null, 0, WidthOf(text))])]
            : TextBreaker.Break(text, Theme, look, size, room, wrap, letters);
    }

    private static string Resolve(string text)
    {
        if (!text.StartsWith('@'))
            return text;
        string[] parts = text[1..].Split('|');
        string found = Engine.Interface.FindText(parts[0]) ?? $"?{parts[0]}?";
        for (int i = 1; i < parts.Length; i++)
            found = found.Replace($"{{{i - 1}}}", parts[i], StringComparison.Ordinal);
        return found;
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        laidOut = null;
        Change(ref field, value);
    }
}
