namespace RuvAzor.Data;

/// <summary>Names one item of the player's map.</summary>
public readonly record struct MapItemDesc(int quadId, int itemId)
{
    /// <summary>True for what no quad of the map holds: a creature that follows the player.</summary>
    public bool IsGlobalItem => quadId == 0;

    public override string ToString() => $"[#{quadId}-#{itemId}]";
}
