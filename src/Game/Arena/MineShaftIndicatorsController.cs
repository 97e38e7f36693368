using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>The way to the mines that work for the player; marked when one of them has found something.</summary>
public sealed class MineShaftIndicatorsController : MapIcon
{
    private readonly Node content;
    private readonly BadgeView badge;

    public override Node? Waiting => badge.Owner.ActiveSelf ? content : null;

    public void OnIndicatorItemClick() => WindowManager.S.PushWindowOnce<MineShaftsWindow>();

    public override void UpdateView()
    {
        long now = GameplayTime.UtcTicks;
        bool isWorking = false, isReady = false;
        foreach (var shaft in Server.S?.Map?.GetMineShaftStates() ?? [])
        {
            if (shaft.State != MineShaftStates.Active)
                continue;
            isWorking = true;
            isReady |= StaticData.S.MineShafts.GetValueOrDefault(shaft.DataRef) is { } data && shaft.GetAvailableMiningPeriods(now, data) > 0;
        }

        IsShown = isWorking;
        badge.UpdateView(isReady);
    }
}
