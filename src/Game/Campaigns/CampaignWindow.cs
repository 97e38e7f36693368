using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Campaigns;

/// <summary>The adventures.</summary>
public sealed class CampaignWindow : BaseWindow, ITopPanelHider
{
    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => true;

    public override void OnBackButtonPressed()
    {
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The kind that is shown first.</summary>
        public CampaignTypes? CampaignType { get; set; }
    }
}
