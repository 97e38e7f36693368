using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The icons of an advert gift's three slots.</summary>
public sealed class AdsGiftParameters : PrefabParameters<AdsGiftData>
{
    [Names(typeof(Sprite))]
    public string? slotIcon1 { get; set; }

    [Names(typeof(Sprite))]
    public string? slotIcon2 { get; set; }

    [Names(typeof(Sprite))]
    public string? slotIcon3 { get; set; }
}
