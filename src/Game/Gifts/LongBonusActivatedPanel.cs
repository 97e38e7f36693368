using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>Lies on a screen as long as a long bonus runs. The catch that the player is in doesn't count as one that is left.</summary>
public sealed class LongBonusActivatedPanel : Component
{
    private readonly Text lbBonus;
    private readonly Text lbRemain;

    protected override void OnStart()
    {
        Client.S.GameEvents.OnSecondsTick += UpdateState;
        UpdateState();
    }

    protected override void OnDestroy() => Client.S?.GameEvents.OnSecondsTick -= UpdateState;

    private void UpdateState()
    {
        var bonus = LongBonusInfoExtensions.Find(out bool isRunning);
        Owner.SetActive(isRunning);
        if (!isRunning)
            return;
        lbBonus.Value = Localizer.Get(new LocKey($"LongBonus/{bonus!.LongBonusType}"));
        string left = Localizer.Get(LocKeys.remainedAmount, LocTag.Amount.To(bonus.FormatLeft(catchesUnderWay: 1)));
        lbRemain.Value = bonus.LongBonusType == LongBonusType.DoubleCatchingReward ? $"{left} {Localizer.Get(LocKeys.times)}" : left;
    }
}
