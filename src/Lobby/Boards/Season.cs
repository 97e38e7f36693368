namespace RuvAzor.Lobby;

/// <summary>The time between two resets of a leaderboard; the first iteration is 1.</summary>
internal sealed record Season(int Iteration, DateTime Began);
