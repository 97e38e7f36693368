using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>A prize of the leaderboards waits.</summary>
public sealed class TournamentRewardItemsController : MapIcon
{
    private readonly Node content;

    public override Node? Waiting => IsShown ? content : null;

    public void OnTournamedRewardItemClick() =>
        WindowManager.S.PushWindowOnce<LeaderboardsWindow>(new LeaderboardsWindow.WindowArgs { IsOpenedFromMainWindow = true });

    public override void UpdateView() => IsShown = TopPanelOverlay.IsArenaAvailableWithConnection()
        && Enum.GetValues<LeaderboardTypes>().Any(x => Client.S.Profile.GetLeaderboardRewardData(x).Length > 0);
}
