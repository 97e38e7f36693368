using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Names one mission of a campaign.</summary>
public record struct MissionDesc(long CampaignRef, long MissionRef)
{
    [JsonIgnore]
    public readonly bool IsEmpty => CampaignRef == 0 || MissionRef == 0;

    public override readonly string ToString() => $"[#{CampaignRef}/#{MissionRef}]";
}
