using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A mine shaft; its defenders are made when the player looks at it.</summary>
[BinSerializable("5ed9ada1-4d8f-4e77-bc33-42f6eaf9e2b0")]
public class MapMineShaftInfo : MapItemInfo
{
    public MineShaftStates State { get; set; }

    public string GeneratedMineShaftUID { get; set; } = "";

    [BinIgnore]
    public int DefendersTeamLevel { get; set; }

    [BinIgnore]
    public GeneratedEnemyData[] DefendersTeamGeneratedData { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        State = f.Enum(State);
        GeneratedMineShaftUID = f.Text(GeneratedMineShaftUID);
    }
}
