using System.Globalization;
using System.Text;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>How times, prices and amounts are written everywhere in the game. Times are seconds; a begun one counts as whole.</summary>
public static class FormatUtils
{
    private const int Minute = 60;
    private const int Hour = 60 * Minute;
    private const int Day = 24 * Hour;

    private static readonly NumberFormatInfo InGroups = new() { NumberGroupSeparator = " " }, WithComma = new() { NumberDecimalSeparator = "," };

    private static readonly (int Value, string Letters)[] RomanNumerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"), (4, "IV"), (1, "I"),
    ];

    /// <summary>07:30, or 7 min. Minutes end at 99.</summary>
    public static string FormatTimerMMSS(float seconds, bool localizeMinutesAndSeconds = false)
    {
        int t = Whole(seconds), minutes = Math.Min(t / Minute, 99);
        return t < 1 ? "00:00"
            : localizeMinutesAndSeconds ? $"{minutes} {Word(LocKeys.minutesShort)}"
            : $"{minutes:00}:{t % Minute:00}";
    }

    /// <summary>01:07:30. Hours end at 99.</summary>
    public static string FormatTimerHHMMSS(float seconds)
    {
        int t = Whole(seconds);
        return t < 1 ? "00:00:00" : $"{Math.Min(t / Hour, 99):00}:{t / Minute % 60:00}:{t % Minute:00}";
    }

    /// <summary>2d 01:07:30.</summary>
    public static string FormatTimerDHHMMSS(float seconds)
    {
        int t = Whole(seconds);
        string rest = FormatTimerHHMMSS(t % Day);
        return t < Day ? rest : $"{t / Day}{Word(LocKeys.daysShort)} {rest}";
    }

    /// <summary>The two largest units: 07:30, 01h 07m or 2d 01h.</summary>
    public static string FormatTimerDynamicShort(float seconds, bool localizeMinutesAndSeconds = false) => Whole(seconds) switch
    {
        < Hour and var t => FormatTimerMMSS(t, localizeMinutesAndSeconds),
        < Day and var t => $"{t / Hour:00}{Word(LocKeys.hoursShort)} {t / Minute % 60:00}{Word(LocKeys.minutesShort)}",
        var t => $"{t / Day}{Word(LocKeys.daysShort)} {t % Day / Hour:00}{Word(LocKeys.hoursShort)}",
    };

    /// <summary>One unit, to be read under an icon: 07:30, 23 h or 2 d. Hours and days are the nearest ones.</summary>
    public static string FormatTimerOneUnit(float seconds) => Whole(seconds) switch
    {
        < Hour and var t => FormatTimerMMSS(t),
        < Day and var t => $"{(t + Hour / 2) / Hour}\u00a0{Word(LocKeys.hoursShort)}",
        var t => $"{(t + Day / 2) / Day}\u00a0{Word(LocKeys.daysShort)}",
    };

    /// <summary>1 hour 30 minutes, in words.</summary>
    public static string FormatTimerFull(float seconds)
    {
        float t = MathF.Ceiling(seconds);
        string minutesWord = Word(LocKeys.minutes), hoursWord = Word(LocKeys.hours);
        if (t < 1)
            return $"0 {minutesWord}";
        if (t <= Hour)
            return $"{FormatNumber(t / Minute, "")} {minutesWord}";
        float hours = MathF.Floor(t / Hour), minutes = MathF.Floor(t / Minute - hours * 60);
        return minutes == 0 ? $"{hours} {hoursWord}" : $"{hours} {hoursWord} {minutes} {minutesWord}";
    }

    public static string FormatPrice(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>As the player's language writes it: 2.5 or 2,5.</summary>
    public static string FormatNumber(float value, string format = "0.##") =>
        value.ToString(format, Localizer.Lang == LocLanguage.EN ? NumberFormatInfo.InvariantInfo : WithComma);

    /// <summary>1 234 567.</summary>
    public static string FormatCurrency(long value) => value.ToString("N0", InGroups);

    /// <summary>What a player has written, in which no mark colours anything or leads anywhere. A sign without width keeps an @ from beginning a key.</summary>
    public static string Plain(string text) =>
        (text.StartsWith('@') ? "\u200b" : "") + text.Replace('<', '‹').Replace('>', '›').Replace('[', '(').Replace(']', ')');

    /// <param name="hexColor">RRGGBB.</param>
    /// <param name="text">What is coloured.</param>
    public static string Colored(string hexColor, string text) => $"<color=#{hexColor}>{text}</color>";

    public static string Colored(Color color, string text) => Colored(ToHex(color), text);

    public static string Font(string font, string material, string text) => $"<font=\"{font}\" material=\"{material}\">{text}</font>";

    public static string Font(string font, string material, string hexColor, string text) => Font(font, material, Colored(hexColor, text));

    public static string Font(string font, string material, Color color, string text) => Font(font, material, Colored(color, text));

    /// <summary>Empty for what the Romans did not write: below 1 and above 3999.</summary>
    public static string ArabicToRoman(int number)
    {
        if (number is < 1 or > 3999)
            return "";
        var text = new StringBuilder();
        foreach (var (value, letters) in RomanNumerals)
        {
            for (; number >= value; number -= value)
                text.Append(letters);
        }

        return text.ToString();
    }

    private static string ToHex(Color color)
    {
        static int Channel(float value) => (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);
        return $"{Channel(color.R):X2}{Channel(color.G):X2}{Channel(color.B):X2}";
    }

    private static int Whole(float seconds) => (int)MathF.Ceiling(seconds);

    private static string Word(LocKey key) => Localizer.Get(key);
}
