/*
 * Links a used item's guaranteed drop to an event through the event's data reference.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("00d5dc32-0005-4b05-9c4f-159ec0fb8d64")]
public class GuaranteedEventResourcesDropInfo
{
    public long LinkedEventDataRef { get; set; }
}
