using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Arena;

/// <summary>A player at his place.</summary>
/// <param name="Place">From 1 on.</param>
/// <param name="Data">His row.</param>
/// <param name="Name">Ready to be shown.</param>
/// <param name="IsPlayer">It is the player himself.</param>
/// <param name="ScoreIcon">What is counted.</param>
public sealed record LeaderboardsItemViewModel(int Place, ILeaderboardPlayerEntityData Data, string Name, bool IsPlayer, string ScoreIcon) : IListViewModel
{
    public object? UserData { get; set; }
}
