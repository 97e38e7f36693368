using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The chaos dungeon: its mode and the team for it.</summary>
[BinSerializable("80e67763-a778-4050-b86b-e7b70a133fe7")]
public class ProfileArena
{
    public long ChaosDungeonModeId { get; set; }

    public long NextChaosDungeonModeTimeUtc { get; set; }

    public long[] ChaosDungeonTeam { get; set; } = [];
}
