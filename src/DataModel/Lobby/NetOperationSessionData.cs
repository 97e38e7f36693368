using LibCore.Serialization;

namespace RuvAzor.Data;

public class NetOperationSessionData : Record
{
    public Guid SessionId { get; set; }

    public long PlayerId { get; set; }

    public string GameDataVersion { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        SessionId = f.Guid(SessionId);
        PlayerId = f.Int64(PlayerId);
        GameDataVersion = f.Text(GameDataVersion);
    }
}
