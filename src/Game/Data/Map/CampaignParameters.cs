/*
 * Adds the name of an icon sprite to a campaign's parameters.
 */
using RuvAzor.Data;

namespace OrvikClient.Data;

public sealed class CampaignParameters : PrefabParameters<CampaignData>
{
    [Names(typeof(Sprite))]
    public string? icon { get; set; }
}
