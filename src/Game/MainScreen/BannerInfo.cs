using OrvikClient.Data;
using RuvAzor.Data;

namespace OrvikClient.MainScreen;

/// <summary>What a banner shows, and where its button leads.</summary>
public sealed class BannerInfo : IAsset
{
    public BannerWindow.BannerType type { get; set; }

    public LocKey title { get; set; }

    public LocKey message { get; set; }

    public LocKey buttonText { get; set; }

    /// <summary>A picture of the folder <c>Banners</c>.</summary>
    public string imageName { get; set; } = "";

    /// <summary>The picture fills the screen, with the message alone upon it.</summary>
    public bool isFullScreen { get; set; }

    /// <summary>The player can only go on to <see cref="buttonMode"/>, whose main button is lit meanwhile.</summary>
    public bool activateButton { get; set; }

    public MainWindowModeType buttonMode { get; set; }
}
