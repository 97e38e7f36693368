using System.Globalization;
using System.Text;

namespace Play;

/// <summary>The words of a line, taken one after another. Quotes keep blanks together; # begins a remark.</summary>
public sealed class Words
{
    private readonly string[] words;
    private int next;

    public Words(string line) => words = [.. Split(line)];

    public bool AreOver => next == words.Length;

    /// <summary>Takes a name of several words, if it stands here.</summary>
    public bool Take(string[] name)
    {
        if (!words.AsSpan(next).StartsWith(name))
            return false;
        next += name.Length;
        return true;
    }

    /// <param name="what">What is wanted, for the message when it is missing.</param>
    public string Text(string what) => AreOver ? throw new ScriptException($"{what} is missing") : words[next++];

    public float Number(string what)
    {
        string text = Text(what);
        return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number
            : throw new ScriptException($"{what} should be a number, not '{text}'");
    }

    /// <summary>A number of seconds, frames or the like.</summary>
    public float Amount(string what) => Number(what) is >= 0 and var number ? number : throw new ScriptException($"{what} cannot be less than 0");

    /// <summary>A whole number, not below 0.</summary>
    public int Whole(string what) => Amount(what) is var number && number == (int)number ? (int)number : throw new ScriptException($"{what} should be a whole number");

    /// <summary>One of an enumeration's names.</summary>
    public T Choice<T>(string what)
        where T : struct, Enum
    {
        string text = Text(what);
        return Enum.TryParse(text, out T value)
            ? value
            : throw new ScriptException($"{what} should be one of {string.Join(", ", Enum.GetNames<T>())}, not '{text}'");
    }

    /// <summary>A point as it is read off a picture: pixels from the upper left corner.</summary>
    public Vector2 Point(string x, string y) => new(Number(x), Number(y));

    public Func<PlayedGame, Answer> Condition() => Vocabulary.FindCondition(this).Read(this);

    private static IEnumerable<string> Split(string line)
    {
        var word = new StringBuilder();
        bool isQuoted = false, isWord = false;
        foreach (char letter in line)
        {
            if (letter == '"')
            {
                (isQuoted, isWord) = (!isQuoted, true);
            }
            else if (isQuoted || !(char.IsWhiteSpace(letter) || (letter == '#' && !isWord)))
            {
                word.Append(letter);
                isWord = true;
            }
            else
            {
                if (isWord)
                    yield return word.ToString();
                word.Clear();
                isWord = false;
                if (letter == '#')
                    yield break;
            }
        }

        if (isQuoted)
            throw new ScriptException("a quote is not closed");
        if (isWord)
            yield return word.ToString();
    }
}
