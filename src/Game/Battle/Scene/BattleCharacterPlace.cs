namespace OrvikClient.Battle;

/// <summary>Where a player stands while his creatures fight.</summary>
public sealed class BattleCharacterPlace : Component
{
    public bool isEnemy { get; set; }

    public float scale { get; set; } = 1;

    /// <summary>Where his pet is, and how large.</summary>
    public Node petPlace { get; set; }
}
