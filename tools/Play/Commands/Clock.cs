using System.Globalization;

namespace Play.Commands;

internal sealed class Clock : IPlayCommand
{
    public string Usage => "clock +3h";

    public string Help => "lets time pass without playing: s, m, h or d";

    public Action<PlayedGame> Read(Words words)
    {
        string text = words.Text("the time");
        if (text is not ['+', .. var number, 's' or 'm' or 'h' or 'd'] || !double.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out double count))
            throw new ScriptException($"'{text}' is no time to pass, such as +3h, +90s or +2d");
        var time = text[^1] switch
        {
            's' => TimeSpan.FromSeconds(count),
            'm' => TimeSpan.FromMinutes(count),
            'h' => TimeSpan.FromHours(count),
            _ => TimeSpan.FromDays(count),
        };
        return game => game.Skip(time);
    }
}
