/*
 * Sends the device id, social id and time of the last game data update.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Opens a session.</summary>
[BinSerializable("8c4cd484-70af-4dc0-9c94-0c87c2266a69")]
public class NewConnectionReq : NetOperationRequest
{
    /// <summary>
    /// The stars appear only in JSON; Fields still puts the real value into the binary stream.
    /// </summary>
    [JsonConverter(typeof(MaskedJsonConverter))]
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
