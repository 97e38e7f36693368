using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>A hint at something to do.</summary>
public sealed class GameActivityParameters : IAsset
{
    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    public Color titleColor { get; set; } = Color.White;

    public LocKey titleKey { get; set; }

    public LocKey infoKey { get; set; }

    /// <summary>Where the hint leads.</summary>
    public MainWindowModeType mainWindowModeType { get; set; }
}
