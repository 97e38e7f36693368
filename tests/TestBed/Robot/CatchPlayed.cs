using RuvAzor.Data;

namespace TestBed;

/// <param name="Type">How the creature was caught in the end.</param>
/// <param name="Time">How long it took.</param>
/// <param name="Bombs">Bombs to throw, as far as there are any.</param>
/// <param name="IsWon">Whether it was caught.</param>
public readonly record struct CatchPlayed(CatchType Type, TimeSpan Time, int Bombs, bool IsWon);
