/*
 * Turns characters into records in one forward pass with one character of look-ahead. Parse
 * gathers a field, CloseField moves it into the record, and CloseRecord decides at a line end or
 * the end of input whether there is a record to yield. As an iterator it reads nothing until
 * walked, so the reader must stay open that long.
 */
using System.Text;

namespace LibCore.Utils;

/// <summary>Splits delimited text into records of fields.</summary>
public static class CsvParser
{
    public static IEnumerable<List<string>> Parse(string content, char delimiter, char qualifier) =>
        Parse(new StringReader(content), delimiter, qualifier);

    /// <summary>Reads as far as the sequence is walked. A quoted field may hold delimiters, line ends and doubled qualifiers.</summary>
    public static IEnumerable<List<string>> Parse(TextReader reader, char delimiter, char qualifier)
    {
        bool inQuote = false;
        List<string> record = [];
        var field = new StringBuilder();
        for (int next = reader.Read(); next >= 0; next = reader.Read())
        {
            char c = (char)next;
            string? lineEnd = ReadLineEnd(c, reader);
            if (lineEnd != null && !inQuote)
            {
                if (CloseRecord(record, field))
                {
                    yield return record;
                    // The yielded list is the caller's now, so the next record needs a new one.
                    record = [];
                }
            }
            else if (lineEnd != null)
            {
                field.Append(lineEnd);
            }
            else if (inQuote && c == qualifier)
            {
                // A doubled qualifier stands for one and keeps the quote open: "a""b" gives a"b.
                inQuote = reader.Peek() == qualifier;
                if (inQuote)
                    field.Append((char)reader.Read());
            }
            else if (!inQuote && c == delimiter)
            {
                CloseField(record, field);
            }
            else if (!inQuote && field.Length == 0 && (c == qualifier || char.IsWhiteSpace(c)))
            {
                // Reached while the field is still empty: a qualifier opens a quote, and leading
                // white space is dropped. Later in the field both are plain text.
                inQuote = c == qualifier;
            }
            else
            {
                field.Append(c);
            }
        }

        if (CloseRecord(record, field))
            yield return record;
    }

    public static (List<string>? Head, IEnumerable<List<string>> Tail) ParseHeadAndTail(
        TextReader reader, char delimiter, char qualifier) => HeadAndTail(Parse(reader, delimiter, qualifier));

    /// <summary>The first element, and the rest of the same walk.</summary>
    public static (T? Head, IEnumerable<T> Tail) HeadAndTail<T>(IEnumerable<T> source)
    {
        ArgumentNullException.ThrowIfNull(source);
        // Rest goes on with this same enumerator, so the tail is good for one pass.
        var walk = source.GetEnumerator();
        return walk.MoveNext() ? (walk.Current, Rest(walk)) : (default, []);
    }

    private static IEnumerable<T> Rest<T>(IEnumerator<T> walk)
    {
        using (walk)
        {
            while (walk.MoveNext())
                yield return walk.Current;
        }
    }

    private static string? ReadLineEnd(char c, TextReader reader)
    {
        if (c == '\n')
            return "\n";
        // A '\r' without '\n' after it counts as an ordinary character.
        if (c != '\r' || reader.Peek() != '\n')
            return null;
        reader.Read();
        return "\r\n";
    }

    private static bool CloseRecord(List<string> record, StringBuilder field)
    {
        // An empty line gives no record, while "a," gives two fields, the second empty.
        if (record.Count > 0 || field.Length > 0)
            CloseField(record, field);
        return record.Count > 0;
    }

    private static void CloseField(List<string> record, StringBuilder field)
    {
        record.Add(field.ToString());
        field.Clear();
    }
}
