using LibCore.Serialization;

namespace RuvAzor.Data;

public class NewConnectionRes : Record
{
    public NetOperationSessionData? Session { get; set; }

    public ProfilePackedInfo? Profile { get; set; }

    public byte[]? CompressedUpdatedGameData { get; set; }

    public NetEventResult[] PendingEvents { get; set; } = [];

    public long ServerTimeUTC { get; set; }

    protected override void Fields(FieldStream f)
    {
        Session = f.Record(Session);
        Profile = f.Record(Profile);
        CompressedUpdatedGameData = f.Bool(CompressedUpdatedGameData != null) ? f.Bytes(CompressedUpdatedGameData) : null;
        PendingEvents = f.AbstractArray(PendingEvents) ?? [];
        ServerTimeUTC = f.Int64(ServerTimeUTC);
    }
}
