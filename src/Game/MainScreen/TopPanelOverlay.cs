using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MapUI;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.MainScreen;

/// <summary>
/// The resource bar above and the main buttons below, over every window. The window on top says which of them it leaves room for
/// (<see cref="ITopPanelHider"/>).
/// </summary>
public sealed partial class TopPanelOverlay : UIOverlay<TopPanelOverlay>, IGameEventQueueBlocker, ITutorialHintProvider
{
    private static readonly LogCat Log = new("UI");

    private readonly MainMenuButtonsController buttons;
    private readonly ResourcesPanel panel;
    private readonly MapLayerSelect mapSelect;
    private readonly SceneObject mentorTop;
    private readonly SceneObject mentorBottom;
    private readonly SlidingPanel panelAnimator;
    private readonly SlidingPanel buttonsAnimator;

    public bool TopPanelVisible
    {
        get => panel.IsVisible;
        set
        {
            if (value)
                panel.Show(WindowMode);
            else
                panel.Hide();
            panelAnimator.IsShown = value;
        }
    }

    public bool BottomButtonsVisible
    {
        get => buttonsAnimator.IsShown;
        set => buttonsAnimator.IsShown = value;
    }

    public bool IsTopPanelAnimating => panelAnimator.IsPlaying;

    public bool IsMainButtonsAnimating => buttonsAnimator.IsPlaying;

    public CharacterAvatarAndLevel CharacterAvatarAndLevel => panel.CharacterAvatarAndLevel;

    /// <summary>The player watches how he gets something.</summary>
    public bool IsEventBlocked => panel.IsAnimating || isRewardAnimating || reqQueue.Count > 0;

    /// <summary>The windows have changed, or what the player looks at.</summary>
    public void UpdateView()
    {
        if (!Owner.ActiveInHierarchy || WindowManager.S is not { } windows)
            return;
        var top = windows.GetTopWindow<BaseWindow>() as ITopPanelHider;
        TopPanelVisible = top is { ShowTopPanel: true };
        BottomButtonsVisible = !TutorialManager.TutorialActive && top is { ShowButtonsPanel: true };
        UpdateBadges();
        panel.WindowModeChanged(WindowMode);
    }

    public void UpdateBadges()
    {
        if (!BottomButtonsVisible)
            return;
        buttons.UpdateCollectionBadge(BadgeController.NeedCreatureCollectionBadge());
        UpdateOtherBadges();
    }

    /// <summary>The map can be seen: bar and buttons come in.</summary>
    public void ReportLoadCompleted()
    {
        panelAnimator.PlayIntro();
        buttonsAnimator.PlayIntro();
    }

    /// <summary>Bar and buttons wait outside for the end of loading.</summary>
    public void ResetToStartIntroUIAnimation()
    {
        panelAnimator.ResetToIntroStart();
        buttonsAnimator.ResetToIntroStart();
    }

    public void ResetToDefaultTopBottomPanelAnimation()
    {
        panelAnimator.ResetToDefault();
        buttonsAnimator.ResetToDefault();
    }

    /// <summary>The mentor beside a message, above the buttons if they are there.</summary>
    public void EnableDialogMentor(bool v)
    {
        mentorTop.SetActive(v && BottomButtonsVisible);
        mentorBottom.SetActive(v && !BottomButtonsVisible);
    }

    /// <summary>The bar counts the energy of the present world.</summary>
    public void SetEnergyView() => panel.SetEnergyView();

    /// <summary>The bar counts something else instead of energy.</summary>
    public void SetConsumeTypeView(ResourceType type) => panel.SetConsumeTypeView(type);

    public void UpdateCharacterAvatar() => panel.UpdateCharacterAvatar();

    /// <summary>What a hint of the tutorial points at; none when that is not here.</summary>
    public RectNode? GetHintPlace(TutorialHintType t) => buttons.GetHintPlace(t) ?? mapSelect.GetHintPlace(t);

    public HintDisplayData? GetTutorialHint() =>
        !TutorialHintType.ClickStoneWorldHint.IsCompleted() && IsMapLayersAvailable() && MapSelectVisible
            && mapSelect.GetHintPlace(TutorialHintType.ClickStoneWorldHint)?.Owner.GetComponent<MapLayerButton>() is { } place
            ? new HintDisplayData(place, TutorialHintType.ClickStoneWorldHint, 0, TutorialOverlay.HintSide.Top, 0, ShowMentor: false, CompleteOnShow: true)
            : null;

    public override void OnShow(ShowOverlayArgs? args)
    {
        var events = Client.S.GameEvents;
        events.OnProfileUpdated += GameEvents_OnProfileUpdated;
        events.OnResourcesChanged += panel.ChangeResources;
        events.OnSecondsTick += UpdateOtherBadges;
        UpdateView();
    }

    public override void OnHide(HideOverlayArgs? args)
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnResourcesChanged -= panel.ChangeResources;
            events.OnSecondsTick -= UpdateOtherBadges;
        }

        ForgetRewards();
        TopPanelVisible = false;
        EnableDialogMentor(false);
    }

    public override void Clear()
    {
    }

    /// <summary>Closes the choice between the worlds, which covers everything else; other windows have their own way back.</summary>
    public override UiProcessState OnBackButtonPressed()
    {
        if (!MapSelectVisible)
            return UiProcessState.None;
        HideMapSelect(instant: false);
        return UiProcessState.Handled;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        buttons.Parent = panel.Parent = this;
        EnableDialogMentor(false);
    }

    protected override void OnStart()
    {
        if (WindowManager.S is not { } windows)
            return;
        windows.OnAfterWindowOpened += _ => UpdateView();
        windows.OnWindowClosed += _ => UpdateView();
        UpdateView();
    }

    protected override void OnUpdate()
    {
        CheckRewardAnimation();
        panel.UpdateAnimation();
    }

    /// <summary>Those that time alone can change.</summary>
    private void UpdateOtherBadges()
    {
        if (!BottomButtonsVisible)
            return;
        buttons.UpdateShopBadge(BadgeController.NeedShopBadge());
        buttons.UpdateMapBadge(BadgeController.NeedMapBadge());
        mapSelect.UpdateBadges();
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes) => UpdateBadges();
}
