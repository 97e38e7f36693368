using LibCore.Serialization;

namespace RuvAzor.Data;

public class NewConnectionReq : Record
{
    public string DeviceId { get; set; } = "";

    public string SocialId { get; set; } = "";

    public DateTime LastGameDataUpdateTime { get; set; }

    protected override void Fields(FieldStream f)
    {
        DeviceId = f.Text(DeviceId);
        SocialId = f.Text(SocialId);
        LastGameDataUpdateTime = f.DateTime(LastGameDataUpdateTime);
    }
}
