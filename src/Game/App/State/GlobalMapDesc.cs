using OrvikClient.Data;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace OrvikClient.App;

/// <summary>How the game goes to the map, and what it shows there.</summary>
public sealed class GlobalMapDesc
{
    public MainWindowModeType WindowMode { get; set; }

    /// <summary>With <see cref="MainWindowModeType.Campaign"/>: whose missions are shown.</summary>
    public CampaignTypes? CampaignType { get; set; }

    public SwitchingReason SwitchingReason { get; set; } = SwitchingReason.None;

    /// <summary>What covers the screen on the way.</summary>
    public LoadingOverlay.FullscreenType FaderType { get; set; }

    /// <summary>Connects to the lobby and builds the map anew.</summary>
    public bool ForceReloadScene { get; set; }

    /// <summary>The world to go to; none for the one where the player is.</summary>
    public MapLayerType? SetMapLayer { get; set; }

    /// <summary>Shown once the map is there.</summary>
    public SingleItemData? RequestedSpecialOffer { get; set; }

    /// <summary>Somebody else shows the map when he is ready.</summary>
    public bool DoNotHideLoadingOverlay { get; set; }

    public bool ShowInterstitial { get; set; }
}
