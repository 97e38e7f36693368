using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The colours and pictures of a gathering event.</summary>
public sealed class GatheringEventParameters : PrefabParameters<GatheringEventData>
{
    public TexBannerSize texBannerSize { get; set; }

    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    public Color headerColor { get; set; }

    public Color bgMultiplyColor { get; set; } = Color.White;

    /// <summary>The surface of the theme behind everything; it takes <see cref="bgMultiplyColor"/>.</summary>
    public string bgColoringMaterial { get; set; } = "tinted";

    [Names(typeof(Sprite))]
    public string? readyIcon { get; set; }

    [Names(typeof(Sprite))]
    public string? inProgressIcon { get; set; }

    [Names(typeof(Sprite))]
    public string? rewardIcon2 { get; set; }

    [Names(typeof(Sprite))]
    public string? chestIcon { get; set; }
}
