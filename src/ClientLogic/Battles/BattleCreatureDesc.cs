namespace OrvikClient.Logic;

public sealed class BattleCreatureDesc
{
    public long DataRef { get; set; }

    public int Level { get; set; }

    public int Stars { get; set; }

    public int CurrentBattlePower { get; set; }

    /// <summary>A size factor, where greater than 0.</summary>
    public float ExtraScale { get; set; }

    public bool IsLeader { get; set; }

    /// <summary>In the order of the ability types.</summary>
    public int[]? AbilityLevel { get; set; }

    /// <summary>Filled in by the battle.</summary>
    public int TotalDamage { get; set; }

    /// <summary>Filled in by the battle.</summary>
    public bool WasKilled { get; set; }
}
