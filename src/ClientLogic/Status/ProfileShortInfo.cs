using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>A player in brief: this one, or one of a leaderboard.</summary>
public sealed class ProfileShortInfo
{
    public long PlayerId { get; set; }

    public string Nickname { get; set; } = "";

    public long? CharacterDataRef { get; set; }

    public int Level { get; set; }

    public float Damage_Upgrade { get; set; }

    public float Catching_Time_Upgrade { get; set; }

    public float Catching_Distance_Upgrade { get; set; }

    public float Chest_Distance_Upgrade { get; set; }

    /// <summary>The arena team; only in the full form.</summary>
    public CollectedCreatureInfo[] TeamData { get; set; } = [];
}
