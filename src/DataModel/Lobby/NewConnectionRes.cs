using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8168787f-2183-40e4-87ea-6e682df17bc5")]
public class NewConnectionRes : NetOperationResult
{
    public NetOperationSessionData? Session { get; set; }

    /// <summary>The lobby's copy of the profile, if it has one.</summary>
    public ProfilePackedInfo? Profile { get; set; }

    /// <summary>Newer <see cref="GameDataInfo"/>, compressed: its bare fields without a document around them.</summary>
    public byte[]? CompressedUpdatedGameData { get; set; }

    public NetEventResult[]? PendingEvents { get; set; }

    public long ServerTimeUTC { get; set; }

    protected override void Fields(FieldStream f)
    {
        Session = f.Record(Session);
        Profile = f.Record(Profile);
        CompressedUpdatedGameData = f.Bool(CompressedUpdatedGameData != null) ? f.Bytes(CompressedUpdatedGameData) : null;
        PendingEvents = f.AbstractArray(PendingEvents);
        ServerTimeUTC = f.Int64(ServerTimeUTC);
    }
}
