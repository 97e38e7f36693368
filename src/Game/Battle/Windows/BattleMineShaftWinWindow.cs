using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <summary>A mine shaft is free and works for the player from now on.</summary>
public sealed class BattleMineShaftWinWindow : BattleResultWindow
{
    private readonly Image iconReward;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var rewards = NeededArgs<WindowArgs>().Data?.Rewards?.ItemsList;
        iconReward.Src = rewards is [var first, ..] ? GlobalSettings.S.LoadParameters(first.Type)?.defaultIcon ?? "" : "";
    }

    public sealed class WindowArgs : ResultArgs
    {
        public MineShaftData? Data { get; set; }
    }
}
