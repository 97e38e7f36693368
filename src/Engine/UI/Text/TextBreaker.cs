using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// Lays a text out in lines. Marks in it: <c>&lt;color=#f00&gt;...&lt;/color&gt;</c>, <c>&lt;link=name&gt;...&lt;/link&gt;</c>, <c>&lt;font=name&gt;...&lt;/font&gt;</c> and
/// <c>&lt;icon=coin&gt;</c>, in angle or square brackets; colours by code or by their name in the theme, fonts by their name there. Anything else in brackets is text.
/// </summary>
internal sealed class TextBreaker(Theme theme, TextStyle style, float size, float width, bool wraps, TextCase letters)
{
    private const float SmallCapital = 0.8f;
    private const float IconWidth = 1.25f;

    /// <summary>These never begin a line, even where a language puts a space before them.</summary>
    private const string Endings = "!?:;»%–—";

    /// <summary>Whatever is so short stays with the number before it: 4 s, 60 min.</summary>
    private const int LongestUnit = 4;

    private readonly List<TextLine> lines = [];
    private readonly float space = style.Face.Shape(" ", size, 0).Width + style.Tracking;
    private List<TextRun> line = [];
    private FontFace face = style.Face;
    private SKColor? color;
    private string? link;
    private float x;

    /// <summary>A new line may begin here.</summary>
    private bool followsSpace;

    /// <summary>The run of the line that what follows without a space belongs to.</summary>
    private int wordStart;

    public static List<TextLine> Break(string text, Theme theme, TextStyle style, float size, float width, bool wraps, TextCase letters = TextCase.AsWritten) =>
        new TextBreaker(theme, style, size, width, wraps, letters).Run(text);

    private List<TextLine> Run(string text)
    {
        for (int i = 0; i < text.Length;)
        {
            switch (text[i])
            {
                case '\n':
                    EndLine();
                    i++;
                    break;
                case ' ':
                    x += space;
                    followsSpace = true;
                    i++;
                    break;
                case '<' or '[' when text.IndexOf(text[i] == '<' ? '>' : ']', i) is var end and > 0 && ReadMark(text[(i + 1)..end]):
                    i = end + 1;
                    break;
                default:
                    int last = i + 1;
                    while (last < text.Length && text[last] is not (' ' or '\n' or '<' or '['))
                        last++;
                    bool isUnit = last - i <= LongestUnit && i > 1 && text[i - 1] == ' ' && char.IsDigit(text[i - 2]);
                    followsSpace &= !isUnit && !Endings.Contains(text[i]);
                    AddWord(text[i..last]);
                    i = last;
                    break;
            }
        }

        EndLine();
        return lines;
    }

    private bool ReadMark(string mark)
    {
        if (mark == "/color")
        {
            color = null;
            return true;
        }

        if (mark == "/link")
        {
            (color, link) = (null, null);
            return true;
        }

        if (mark == "/font")
        {
            face = style.Face;
            return true;
        }

        if (mark.StartsWith("font=", StringComparison.Ordinal))
        {
            // A material may follow, which is the theme's business.
            face = theme.Faces.GetValueOrDefault(mark["font=".Length..].Trim('"').Split('"')[0]) ?? style.Face;
            return true;
        }

        if (mark.StartsWith("link=", StringComparison.Ordinal))
        {
            link = mark["link=".Length..].Trim('"');
            color = theme.Colors.TryGetValue("link", out var inTheme) ? inTheme : null;
            return true;
        }

        if (mark.StartsWith("color=", StringComparison.Ordinal))
        {
            string name = mark["color=".Length..].Trim('"');
            if (theme.Colors.TryGetValue(name, out var known))
                color = known;
            else if (Color.TryParse(name, out var parsed))
                color = parsed.ToSkia();
            return true;
        }

        if (!mark.StartsWith("icon=", StringComparison.Ordinal))
            return false;
        if (theme.Icons.TryGetValue(mark["icon=".Length..], out var icon))
            Add(new TextRun("", face, null, icon, x, size * IconWidth));
        return true;
    }

    private void AddWord(string word)
    {
        switch (letters)
        {
            case TextCase.Upper:
                AddPiece(word.ToUpperInvariant());
                break;
            case TextCase.Lower:
                AddPiece(word.ToLowerInvariant());
                break;
            case TextCase.SmallCaps:
                for (int i = 0, next; i < word.Length; i = next)
                {
                    bool isSmall = char.IsLower(word[i]);
                    for (next = i + 1; next < word.Length && char.IsLower(word[next]) == isSmall;)
                        next++;
                    AddPiece(word[i..next].ToUpperInvariant(), isSmall ? SmallCapital : 1);
                }

                break;
            default:
                AddPiece(word);
                break;
        }
    }

    private void AddPiece(string word, float scale = 1)
    {
        var run = new TextRun(word, face, color, null, x, 0, link, scale);
        if (wraps || !TryJoin(run))
            Add(run with { Width = face.Shape(word, size * scale, style.Tracking).Width });
    }

    /// <summary>Words that look the same are shaped together within a line: kerning goes over spaces, and words from right to left find their order.</summary>
    private bool TryJoin(TextRun word)
    {
        if (line.Count == 0 || line[^1] is not { Icon: null } run || word with { Text = run.Text, X = run.X, Width = run.Width } != run)
            return false;
        int spaces = (int)MathF.Round((x - run.X - run.Width) / space);
        string joined = run.Text + new string(' ', Math.Max(0, spaces)) + word.Text;
        line[^1] = run with { Text = joined, Width = run.Face.Shape(joined, size * run.Scale, style.Tracking).Width };
        x = line[^1].X + line[^1].Width;
        return true;
    }

    private void Add(TextRun run)
    {
        if (followsSpace)
            wordStart = line.Count;
        if (wraps && wordStart > 0 && x + run.Width > width)
        {
            // What belongs together goes down together.
            var word = line[wordStart..];
            line.RemoveRange(wordStart, word.Count);
            float start = word.Count > 0 ? word[0].X : run.X;
            EndLine();
            line.AddRange(word.Select(part => part with { X = part.X - start }));
            run = run with { X = run.X - start };
        }

        line.Add(run);
        x = run.X + run.Width;
        followsSpace = false;
    }

    private void EndLine()
    {
        if (wraps && line.Exists(static x => ReadingOrder.HasLeftward(x.Text)))
            JoinWords();
        lines.Add(new TextLine(line));
        line = [];
        x = wordStart = 0;
    }

    /// <summary>Lays the line's words out anew, now that it is known which of them stand on it.</summary>
    private void JoinWords()
    {
        var words = line;
        line = [];
        x = 0;
        float end = 0;
        foreach (var word in words)
        {
            x += word.X - end;
            end = word.X + word.Width;
            if (TryJoin(word))
                continue;
            line.Add(word with { X = x });
            x += word.Width;
        }
    }
}
