/*
 * Cuts a text at its brackets into tokens, lets a subclass change them in ReplaceTags, and joins
 * what ToText makes of each. The token list, buffer and state belong to the instance and are
 * reused, so one instance can't serve two calls at once. An exception in any of these steps makes
 * ReplaceValues log a warning and return the text unconverted.
 */
using System.Text;

namespace LibCore.Utils;

/// <summary>Turns a description with tags in square brackets into rich text with bold parts.</summary>
public abstract class DescriptionParser
{
    private readonly List<Token> tokens = new(16);
    private readonly StringBuilder currentToken = new();
    private ParserState state;

    public enum TokenType
    {
        String = 0,
        Tag = 1,
        ParsedIntValue = 2,
        ParsedStringValue = 3,
        BoldOpenTag = 4,
        BoldCloseTag = 5,
        PreprocessorTag = 6,
        NewLine = 7,
        SignTag = 8,
    }

    [Flags]
    public enum Options
    {
        None = 0,
        DisableAutoBoldTags = 1,
    }

    private enum ParserState
    {
        WaitBeginTag = 0,
        WaitEndTag = 1,
    }

    /// <summary>A text that can't be converted comes back as it is.</summary>
    public string ReplaceValues(string? desc, Options options = Options.None)
    {
        if (desc.IsNullOrEmpty())
            return "";
        try
        {
            Split(desc);
            ReplaceTags(tokens);
            string result = string.Concat(tokens.Select(x => ToText(x, options)));
            // One pass can leave pairs behind: four spaces become two, then one.
            while (result.Contains("  ", StringComparison.Ordinal))
                result = result.Replace("  ", " ", StringComparison.Ordinal);
            return result;
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogWarning($"Description '{desc}' stays as it is: {ex.Message}");
            return desc;
        }
    }

    /// <summary>Puts values in the place of tags.</summary>
    protected abstract void ReplaceTags(List<Token> tokens);

    /// <summary>
    /// Names are matched trimmed and in lower case, so [ B ] opens bold. A name starting with '$'
    /// keeps that sign in its value.
    /// </summary>
    private static Token ToTag(string text) => text.Trim().ToLowerInvariant() switch
    {
        "" => throw new FormatException("Token is empty"),
        "b" => new Token(TokenType.BoldOpenTag),
        "/b" => new Token(TokenType.BoldCloseTag),
        "sign" => new Token(TokenType.SignTag),
        "/n" or "\\n" => new Token(TokenType.NewLine),
        ['$', ..] name => new Token(TokenType.PreprocessorTag, name),
        var name => new Token(TokenType.Tag, name),
    };

    /// <summary>
    /// Values of tags come out bold unless the options forbid it; a token without a value, such as
    /// an unfilled [sign], gives nothing. ParsedValue isn't read here, so a number must also be put
    /// into Value to show.
    /// </summary>
    private static string? ToText(Token token, Options options) => token.Type switch
    {
        TokenType.String => token.Value,
        TokenType.BoldOpenTag => "<b>",
        TokenType.BoldCloseTag => "</b>",
        TokenType.NewLine => Environment.NewLine,
        _ when token.Value == null || options.Has(Options.DisableAutoBoldTags) => token.Value,
        _ => $"<b>{token.Value}</b>",
    };

    private void Split(string desc)
    {
        tokens.Clear();
        currentToken.Clear();
        // A call that threw may have stopped inside a tag, so the state starts afresh.
        state = ParserState.WaitBeginTag;
        foreach (char c in desc)
        {
            // Line breaks in the source are dropped; [/n] makes one.
            if (c is '\n' or '\r')
                continue;
            // A ']' outside a tag and a '[' inside one stay as text.
            if (c == (state == ParserState.WaitBeginTag ? '[' : ']'))
                Push();
            else
                currentToken.Append(c);
        }

        // Closes the last part, even an open tag: "Hit [dmg" gives the text "Hit " and the tag
        // "dmg".
        Push();
    }

    private void Push()
    {
        string text = currentToken.ToString();
        currentToken.Clear();
        // An empty tag throws in ToTag, whereas empty text between two tags just adds no token.
        if (state == ParserState.WaitEndTag)
            tokens.Add(ToTag(text));
        else if (text.Length > 0)
            tokens.Add(new Token(TokenType.String, text));
        state = state == ParserState.WaitBeginTag ? ParserState.WaitEndTag : ParserState.WaitBeginTag;
    }

    public sealed class Token(TokenType type, string? value = null)
    {
        public string? Value { get; set; } = value;

        public TokenType Type { get; set; } = type;

        public int ParsedValue { get; set; }
    }
}
