using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Gives the lobby the profile of a player that it does not know yet.</summary>
[BinSerializable("dc87ba43-673f-4f46-92b5-cb23bfc46b60")]
public class CreateProfileReq : NetOperationRequest
{
    [JsonConverter(typeof(MaskedJsonConverter))]
    public string DeviceId { get; set; } = "";

    public string SocialId { get; set; } = "";

    public ProfilePackedInfo? Profile { get; set; }

    protected override void Fields(FieldStream f)
    {
        DeviceId = f.Text(DeviceId);
        SocialId = f.Text(SocialId);
        Profile = f.Record(Profile);
    }
}
