/*
 * Keeps the window's mode and ties its parts together through the setter of Mode. The setter
 * checks the wanted mode against the profile, has ShowMode rebuild the selection or the map, and
 * then shows the matching group of elements. Opening the window, choosing a banner and a change of
 * the campaigns all pass through it. The game's events are listened to only from OnAfterShow until
 * OnBeforeHide.
 */
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Campaigns;

/// <summary>The adventures: the choice between them, or the map of one with its missions.</summary>
public sealed partial class CampaignWindow : BaseWindow, ITopPanelHider
{
    private readonly SceneObject campaignSelectionElements;
    private readonly SceneObject campaignElements;

    /// <summary>
    /// Written only by the setter of Mode, so that it and what is on the screen change together.
    /// </summary>
    [NotCopied]
    private Modes mode;

    public enum Modes
    {
        CAMPAIGN_SELECTION = 0,
        BATTLE_CAMPAIGN = 1,
        CATCH_CAMPAIGN = 2,
        MIXED_CAMPAIGN = 3,
    }

    public bool ShowTopPanel => true;

    public bool ShowButtonsPanel => mode == Modes.CAMPAIGN_SELECTION;

    /// <summary>An adventure that isn't going on any more leads to the choice.</summary>
    public Modes Mode
    {
        get => mode;
        set
        {
            // The selection belongs to no adventure, so asking for it ends in the fallback as
            // well. If the catch adventure is gone from the profile, CATCH_CAMPAIGN turns into
            // CAMPAIGN_SELECTION.
            mode = Array.Exists(Campaigns, x => ToMode(x.CampaignType) == value) ? value : Modes.CAMPAIGN_SELECTION;
            ShowMode();
            campaignSelectionElements.SetActive(mode == Modes.CAMPAIGN_SELECTION);
            campaignElements.SetActive(mode != Modes.CAMPAIGN_SELECTION);
            // ShowButtonsPanel depends on the mode, so the panel is refreshed only once that is
            // settled.
            TopPanelOverlay.S?.UpdateView();
        }
    }

    private static CampaignInfo[] Campaigns => ClientProfile.S.Campaign.Campaigns;

    public override void OnBackButtonPressed() => TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map);

    public void OnCampaignSelectionModeButtonClick() => Mode = Modes.CAMPAIGN_SELECTION;

    /// <summary>
    /// Makes the banners before the window is shown; OnAfterShow sets Mode, which makes them again
    /// if the selection is what it shows.
    /// </summary>
    protected override void OnMadeAhead() => UpdateSelection();

    protected override void OnAfterShow()
    {
        TutorialHintType.CampaignAdsWindow.MakeCompleted();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        // Without arguments, or with none that name a kind, the window opens on the selection.
        Mode = Args<WindowArgs>()?.CampaignType is { } type ? ToMode(type) : Modes.CAMPAIGN_SELECTION;
        AnalyticsController.TrackEvent(MetricaKeys.adventuresWindowOpen);
        base.OnAfterShow();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        Client.S?.GameEvents.OnSecondsTick -= GameEvents_OnSecondsTick;
        base.OnBeforeHide();
    }

    /// <summary>
    /// Whatever is neither Battle nor Catch counts as mixed, so no kind ever leads to
    /// CAMPAIGN_SELECTION; the setter of Mode relies on that.
    /// </summary>
    private static Modes ToMode(CampaignTypes type) => type switch
    {
        CampaignTypes.Battle => Modes.BATTLE_CAMPAIGN,
        CampaignTypes.Catch => Modes.CATCH_CAMPAIGN,
        _ => Modes.MIXED_CAMPAIGN,
    };

    private void ShowMode()
    {
        if (mode == Modes.CAMPAIGN_SELECTION)
        {
            ClearMap();
            UpdateSelection();
        }
        else
        {
            UpdateMapState();
        }
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        // Not idle: assigning the same mode checks again that the adventure is still there and
        // rebuilds what is shown.
        if ((changes & ProfileUpdateFlags.Campaign) != 0)
            Mode = mode;
    }

    private void GameEvents_OnSecondsTick()
    {
        // On the selection Shown is null, and an update would write 1 second into the label that
        // ClearMap has emptied.
        if (mode != Modes.CAMPAIGN_SELECTION)
            UpdateTimer();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The adventure whose map is shown at once; the choice between them without one.</summary>
        public CampaignTypes? CampaignType { get; set; }
    }
}
