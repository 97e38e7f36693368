/*
 * Turns a lobby message into one text for the log. DumpToString builds the text from Head, then
 * Json for the whole message, then Json once more for each object that Children finds inside it.
 * The JSON honours the converters on the properties, so an id marked with MaskedJsonConverter
 * shows as stars. NeedLog isn't looked at here, so a caller that wants to respect it must check it
 * first.
 */
using System.Text;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public static class NetMessageExtentions
{
    /// <summary>
    /// Limits each piece of JSON by itself, so a whole dump can be longer than this.
    /// </summary>
    private const int MaxLength = 10000;

    /// <summary>The message as the log shows it: a head line, the whole message, then each request or result in it.</summary>
    public static string DumpToString(this NetMessage? message, bool useFormatting)
    {
        if (message == null)
            return "";
        var text = new StringBuilder(2048)
            .Append(message is NetRequest ? "<- SEND " : "-> RES ")
            .Append(Head(message))
            .Append(' ')
            .Append(Json(message, useFormatting ? Formatting.Indented : Formatting.None) ?? "[ FAIL to serialize! ]")
            .Append(' ');
        // Null means an envelope with no list at all, while an empty list still prints its
        // brackets.
        if (Children(message) is not { } children)
            return text.ToString();
        string lineBreak = useFormatting ? "\n" : "";
        text.Append(lineBreak).Append('[');
        foreach (object child in children)
        {
            // Children stay on one line even with formatting on. Each has its own length limit, so
            // one that was cut from the whole message can still show here.
            text.Append(useFormatting ? "\n  " : "").Append(child.GetType().Name).Append("  ")
                .Append(Json(child, Formatting.None) ?? " [FAIL to serialize!] ").Append(' ');
        }

        return text.Append(lineBreak).Append(']').ToString();
    }

    /// <summary>
    /// The arm for success must stand before the general result arm, which would catch it too. A
    /// success with null Result prints "OK []", and a failure without a message prints "FAILED
    /// [?]".
    /// </summary>
    private static string Head(NetMessage message) => message switch
    {
        NetOperationRequestMsg request => $"Request {{{request.GetName()}}}",
        NetOperationResultMsg { Success: true } result =>
            $"Result {{{result.RequestName}}}: OK [{string.Join(", ", (result.Result ?? []).Select(x => x.GetType().Name))}]",
        NetOperationResultMsg result =>
            $"Result {{{result.RequestName}}}: FAILED [{(result.ErrorReport is { Message.Length: > 0 } error ? error.Message : "?")}]",
        _ => $"{{{message.GetType().Name}}}",
    };

    private static IEnumerable<object>? Children(NetMessage message) => message switch
    {
        NetOperationRequestMsg request => request.Request == null ? [] : [request.Request],
        NetOperationResultMsg result => result.Result ?? [],
        _ => null,
    };

    /// <summary>
    /// Returns null when Json.NET fails, and the caller puts its own text there. JSON of 10001
    /// characters loses its last one, so a cut text may not parse. Exceptions other than
    /// JsonException pass through.
    /// </summary>
    private static string? Json(object value, Formatting formatting)
    {
        try
        {
            string json = JsonConvert.SerializeObject(value, formatting);
            return json.Length > MaxLength ? json[..MaxLength] : json;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
