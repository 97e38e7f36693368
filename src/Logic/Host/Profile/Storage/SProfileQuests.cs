/*
 * Turns the player's quests into their stored form and back. Empty amounts are stored as null by
 * OrNothing, while an empty quest list stays an empty array; null in either gives the client an
 * empty collection.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The quests the player has.</summary>
public sealed class SProfileQuests
{
    public long LastGeneratingTimeUTC { get; set; }

    public int[]? AvailableQuestsAmountV3 { get; set; }

    public SQuestItemInfo[]? QuestsV3 { get; set; }

    public static SProfileQuests? FromClientInfo(ProfileQuests? x) => x == null ? null : new()
    {
        LastGeneratingTimeUTC = x.LastGeneratingTimeUTC,
        AvailableQuestsAmountV3 = x.AvailableQuestsAmount.OrNothing(),
        QuestsV3 = [.. x.Quests.Select(SQuestItemInfo.FromClientInfo)],
    };

    public ProfileQuests ToClientInfo() => new()
    {
        LastGeneratingTimeUTC = LastGeneratingTimeUTC,
        AvailableQuestsAmount = AvailableQuestsAmountV3 ?? [],
        Quests = [.. (QuestsV3 ?? []).Select(x => x.ToClientInfo())],
    };
}
