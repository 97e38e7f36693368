using LibCore.Serialization;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A duelist, invisible until there is an opponent for it.</summary>
[BinSerializable("cc093d79-5143-43ae-b857-11dae679d8c3")]
public class MapDuelistInfo : MapItemInfo
{
    public FullDuelistBattleData? BattleData { get; set; }

    [BinIgnore]
    public bool PreventSpawnFX { get; set; }

    [BinIgnore]
    public override bool CanCreateView => BattleData != null;

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        BattleData = f.Record(BattleData);
    }
}
