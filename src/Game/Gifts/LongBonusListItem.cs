using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>What a long bonus does and for how long.</summary>
public sealed class LongBonusListItem : Component
{
    private readonly Text lbBonusInfo;
    private readonly Text lbBonusActs;
    private readonly Text lbBonusValue;

    /// <summary>Each picture has the name of its kind.</summary>
    private readonly SceneObject longBonusTypeIcons;

    /// <param name="data">The kind.</param>
    /// <param name="running">The player's, while it works.</param>
    public void UpdateState(LongBonusData data, LongBonusInfo? running)
    {
        string kind = data.LongBonusType.ToString();
        foreach (var icon in longBonusTypeIcons.Node.Children)
            icon.Owner.SetActive(icon.Owner.Name == kind);
        bool isCounted = data.LongBonusType == LongBonusType.DoubleCatchingReward;
        string value = running?.FormatLeft() ?? (isCounted ? $"{data.ActivityAmount}" : $"{data.ActivityTimeSec / 60} {Localizer.Get(LocKeys.minShort)}");
        lbBonusInfo.Value = Localizer.Get(new LocKey($"LongBonus/{kind}Text"));
        lbBonusActs.Value = Localizer.Get(running == null ? LocKeys.bonusActsText : LocKeys.remained);
        lbBonusValue.Value = isCounted ? $"{value} {Localizer.Get(LocKeys.times)}" : value;
    }
}
