using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The chaos dungeon as it stands.</summary>
public sealed class SProfileArena
{
    public long SCDModeId { get; set; }

    public long SNextCDModeTimeUtc { get; set; }

    public long[]? SCDTeam { get; set; }

    public static SProfileArena? FromClientInfo(ProfileArena? x) => x == null ? null : new()
    {
        SCDModeId = x.ChaosDungeonModeId,
        SNextCDModeTimeUtc = x.NextChaosDungeonModeTimeUtc,
        SCDTeam = x.ChaosDungeonTeam.Length > 0 ? x.ChaosDungeonTeam : new long[3],
    };

    public ProfileArena ToClientInfo() => new()
    {
        ChaosDungeonModeId = SCDModeId,
        NextChaosDungeonModeTimeUtc = SNextCDModeTimeUtc,
        ChaosDungeonTeam = SCDTeam ?? new long[3],
    };
}
