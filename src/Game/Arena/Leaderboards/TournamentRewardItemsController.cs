using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>The way to the leaderboards while there is a lobby; marked when a prize waits.</summary>
public sealed class TournamentRewardItemsController : MapIcon
{
    private readonly Node content;
    private readonly BadgeView badge;

    public override Node? Waiting => badge.Owner.ActiveSelf ? content : null;

    public void OnTournamedRewardItemClick() =>
        WindowManager.S.PushWindowOnce<LeaderboardsWindow>(new LeaderboardsWindow.WindowArgs { IsOpenedFromMainWindow = true });

    public override void UpdateView()
    {
        IsShown = TopPanelOverlay.IsArenaAvailableWithConnection();
        badge.UpdateView(IsShown && Enum.GetValues<LeaderboardTypes>().Any(x => Client.S.Profile.GetLeaderboardRewardData(x).Length > 0));
    }
}
