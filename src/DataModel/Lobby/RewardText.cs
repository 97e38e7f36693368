/*
 * Reads a reward text piece by piece, so one bad piece doesn't stop the rest. Repeated names stay
 * separate entries.
 */
using System.Globalization;

namespace RuvAzor.Data;

/// <summary>Rewards as the lobby writes them: "Exp=5,SoftCurrency=10".</summary>
public static class RewardText
{
    private static readonly LogCat Log = new("Rewards");

    /// <summary>Leaves out, and logs, what it can't read.</summary>
    public static List<RewardInfo> Parse(string rewards)
    {
        var result = new List<RewardInfo>();
        // Quotes around the whole text are dropped, and empty pieces, as after a trailing comma,
        // are skipped without a log entry.
        foreach (string piece in rewards.Trim('"').Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            // "Exp=" leaves one part and is refused; "Exp=0" and an amount beyond int fail the
            // next check.
            if (piece.Split('=', StringSplitOptions.RemoveEmptyEntries) is not [var name, var amountText])
                Log.LogError($"Error! Invalid rewards: {rewards}");
            else if (!int.TryParse(amountText, NumberStyles.Integer, CultureInfo.InvariantCulture, out int amount) || amount < 1)
                Log.LogError($"Error! Invalid rewards - can't parse reward {name} amount {amountText}");
            else
                result.Add(new RewardInfo { Type = new RewardType(name), Amount = amount });
        }

        return result;
    }
}
