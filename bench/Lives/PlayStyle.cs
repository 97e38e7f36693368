namespace Bench.Lives;

/// <param name="Name">As the table calls it.</param>
/// <param name="Minutes">How long the player plays at a time.</param>
/// <param name="EveryDays">1 for every day.</param>
/// <param name="Battles">The share of this time for battles.</param>
/// <param name="WatchesFilms">Whenever there is something to get for it.</param>
internal sealed record PlayStyle(string Name, int Minutes, int EveryDays, double Battles, bool WatchesFilms = false);
