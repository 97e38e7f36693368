namespace TestBed;

public readonly record struct BattlePlayed(TimeSpan Time, bool IsWon);
