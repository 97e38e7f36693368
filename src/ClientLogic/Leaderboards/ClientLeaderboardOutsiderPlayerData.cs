using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>A player who isn't among the best.</summary>
/// <param name="Data">His row, as it would stand in the list.</param>
/// <param name="Place">Estimated.</param>
public sealed record ClientLeaderboardOutsiderPlayerData(ILeaderboardPlayerEntityData Data, int Place);
