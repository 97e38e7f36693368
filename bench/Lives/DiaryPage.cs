namespace Bench.Lives;

/// <summary>A player's evening.</summary>
internal sealed class DiaryPage
{
    /// <summary>From 1 on.</summary>
    public required int Day { get; init; }

    public required int Level { get; init; }

    public required int Species { get; init; }

    /// <summary>Those of all creatures.</summary>
    public required int Stars { get; init; }

    /// <summary>Of the three best creatures.</summary>
    public required double BestLevel { get; init; }

    /// <inheritdoc cref="BestLevel"/>
    public required int Power { get; init; }

    /// <summary>By the resources' names.</summary>
    public required IReadOnlyDictionary<string, int> Owned { get; init; }

    /// <summary>A creature has grown today.</summary>
    public required bool HasImproved { get; init; }

    /// <summary>What the player has met, got or done for the first time.</summary>
    public required string[] News { get; init; }
}
