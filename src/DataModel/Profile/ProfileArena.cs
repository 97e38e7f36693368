using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("80e67763-a778-4050-b86b-e7b70a133fe7")]
public class ProfileArena
{
    public long ChaosDungeonModeId { get; set; }

    public long NextChaosDungeonModeTimeUtc { get; set; }

    public long[] ChaosDungeonTeam { get; set; } = [];
}
