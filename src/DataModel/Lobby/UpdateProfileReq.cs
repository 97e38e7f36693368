/*
 * Sends the packed profile to the lobby with three flags for what changed.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("70325039-0b40-449f-890b-ef306b7ee521")]
public class UpdateProfileReq : NetOperationRequest
{
    public ProfilePackedInfo? Profile { get; set; }

    /// <summary>
    /// The sender must set the flags itself, since nothing here compares profiles; left alone, all
    /// three are false.
    /// </summary>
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
