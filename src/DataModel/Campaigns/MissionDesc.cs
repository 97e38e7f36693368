/*
 * A pair of ids compared by value; a zero in either one makes the whole pair empty.
 */
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>Names one mission of one campaign.</summary>
public readonly record struct MissionDesc(long CampaignRef, long MissionRef)
{
    [JsonIgnore]
    public bool IsEmpty => CampaignRef == 0 || MissionRef == 0;

    public override string ToString() => $"[#{CampaignRef}/#{MissionRef}]";
}
