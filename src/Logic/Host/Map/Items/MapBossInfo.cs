using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A boss; its team is made when the player looks at it.</summary>
[BinSerializable("22f54b5c-df94-4f44-9ca4-b82fe671e0c0")]
public class MapBossInfo : MapItemInfo
{
    [BinIgnore]
    public bool PreventSpawnFX { get; set; }

    [BinIgnore]
    public int BossLevel { get; set; }

    [BinIgnore]
    public GeneratedEnemyData[] BossTeamGeneratedData { get; set; } = [];
}
