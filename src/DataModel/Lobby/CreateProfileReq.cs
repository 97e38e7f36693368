using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreateProfileReq : Record
{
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
