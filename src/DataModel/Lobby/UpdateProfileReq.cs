using LibCore.Serialization;

namespace RuvAzor.Data;

public class UpdateProfileReq : Record
{
    public ProfilePackedInfo? Profile { get; set; }

    public bool WasRankedDataChanged { get; set; }

    public bool WasDuelsDataChanged { get; set; }

    public bool WasGladiatorArenaDataChanged { get; set; }

    protected override void Fields(FieldStream f)
    {
        Profile = f.Record(Profile);
        WasRankedDataChanged = f.Bool(WasRankedDataChanged);
        WasDuelsDataChanged = f.Bool(WasDuelsDataChanged);
        WasGladiatorArenaDataChanged = f.Bool(WasGladiatorArenaDataChanged);
    }
}
