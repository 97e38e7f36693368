using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>The session that the lobby opened; it comes back with every request.</summary>
[BinSerializable("3e40f6e6-e954-414c-bfff-00469f968d06")]
public class NetOperationSessionData : Record
{
    [JsonConverter(typeof(MaskedJsonConverter))]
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
