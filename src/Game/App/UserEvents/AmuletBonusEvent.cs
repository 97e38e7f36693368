using OrvikClient.Gifts;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <summary>The player's first catches last longer, and he hears of it once.</summary>
internal sealed class AmuletBonusEvent : IUserEventHandler
{
    public bool CanShow(IUserEventArgs? args) => !TutorialHintType.AmuletBonusWindow.IsCompleted() && ClientProfile.S.Items.AmuletBonus.IsBonusActive();

    public Task ShowAsync(IUserEventArgs? args, CancellationToken ct) => WindowManager.S.PushModalWindowAsync<AmuletBonusWindow>(cancel: ct);
}
