using LibCore.Serialization;

namespace RuvAzor.Host;

[BinSerializable("cea90f82-a5be-4372-9b9f-70ccf587cb2b")]
public class MapContractGiverInfo : MapItemInfo
{
    /// <summary>The contract on offer; empty when there is none.</summary>
    public string GeneratedContractUID { get; set; } = "";

    public long ContractTemplateDataRef { get; set; }

    public int TargetAmount { get; set; }

    [BinIgnore]
    public bool PreventSpawnFX { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        GeneratedContractUID = f.Text(GeneratedContractUID);
        ContractTemplateDataRef = f.Int64(ContractTemplateDataRef);
        TargetAmount = f.Int32(TargetAmount);
    }
}
