/*
 * Shows the incubator nest and drives it through four states: empty, egg not yet warmed, heating
 * and ready. UpdateState is the hub: it reads the egg from the player's profile, derives the state
 * and hands it to ShowNest, ShowProgress and ShowWarmth, which redraw from it. It runs when the
 * window appears, on each second tick, when the profile's base data changes and after a speed-up.
 * Click handlers act on the egg and state that the last run stored, so it must have run before
 * they mean anything. A ready egg leads on to PetBornPreviewWindow, whose callback closes this
 * window.
 */
using OrvikClient.Bag;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Eggs;

/// <summary>The nest where an egg hatches in its own time; the player may warm it now and then, which makes it faster.</summary>
public sealed class IncubatorWindow : PopupWindow
{
    private const float HintDelay = 0.25f;
    private const float NoEggGray = 0.5f;

    private readonly Text progressBarTitle;
    private readonly Text progressBarText;
    private readonly Text heatTimerInfo;
    private readonly Text incubationDiscriptionText;
    private readonly Color heatTimerColor;
    private readonly Color heatTextTimerColor;
    private readonly Color heatWarningColor;
    private readonly Color heatingImageHeatColor;
    private readonly Color heatingImageNonHeatColor;
    private readonly ButtonPlace timeBoostButton;
    private readonly ButtonPlace closeButton;
    private readonly UIHighlightButton slotIconImage;
    private readonly Image petBornbackground;
    private readonly SceneObject HeatingLoadingBar;
    private readonly Image heatingProgressbarImage;
    private readonly Image heatingIcon;
    private readonly SceneObject progressBarCounter;
    private readonly IncubationProgressBar progressBarSlider;
    private readonly Image progressBarImageFrom;
    private readonly Image progressBarImageTo;

    [NotCopied]
    private readonly OneAtATime speedingUp = new();

    /// <summary>
    /// Null while the nest is empty. UpdateState sets it together with the state below, so any
    /// state but Empty implies an egg.
    /// </summary>
    [NotCopied]
    private PetEggItemData? eggData;

    /// <summary>
    /// Null from opening until the first UpdateState, which lets that run see every state as new.
    /// </summary>
    [NotCopied]
    private IncubationState? currentIncubationState;

    public enum IncubationState
    {
        Empty = 0,

        /// <summary>Nobody has warmed it yet.</summary>
        WithEgg = 1,
        /// <summary>
        /// Warmed at least once, since the profile holds a warming time above 0, but not finished
        /// yet.
        /// </summary>
        Heating = 2,
        IncubationReady = 3,
    }

    private static ClientProfileController Profile => Client.S.Profile;

    /// <summary>
    /// Null without an egg, and also for an egg that has no resource type, so callers need a
    /// fallback.
    /// </summary>
    private ResourceParameters? EggLooks => eggData != null && StaticData.S.GetEggResourceType(eggData.DataId) is { } egg ? GlobalSettings.S.LoadParameters(egg) : null;

    private PetData? Pet => eggData == null ? null : StaticData.S.GetPetData(eggData.PetId);

    /// <summary>An empty nest lets the player choose an egg; a full one tells about it.</summary>
    public void OnSlotButtonClick()
    {
        // An egg without looks matches neither branch, and the click then does nothing.
        if (eggData == null)
            WindowManager.S.PushWindow<InventoryWindow>(InventoryWindow.WindowArgs.ForIncubator);
        else if (EggLooks is { } egg)
            DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(egg.defaultIcon), egg.LocName, egg.LocDesc, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    public void OnLockSectionClick() =>
        DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgCommonWarning, LocKeys.petIncubationLocked, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    /// <summary>Warms the egg, or meets who has hatched.</summary>
    public void OnIncubateSpeedUpClick()
    {
        // One button serves three cases. The first warming goes straight to the profile, with no
        // cool-down to check; later ones go through SpeedUpAsync, which does check it.
        if (currentIncubationState == IncubationState.IncubationReady)
            OnGetPetClick();
        else if (currentIncubationState == IncubationState.WithEgg)
            Profile.SetLastIncubationTimeUTC();
        else
            speedingUp.RunAsync(SpeedUpAsync).RunInParrallel(configureAwait: true);
    }

    public void OnGetPetClick()
    {
        // The profile is asked again because the stored state can be up to a tick old.
        if (eggData == null || !Profile.IsIncubationFinished(eggData))
            return;
        if (Pet is not { } pet)
        {
            Log.LogError($"There is no pet for egg {eggData.DataId} {eggData.PetId}");
            return;
        }

        // The callback runs once the player has taken the pet, so this window closes after the
        // preview does.
        WindowManager.S.PushWindowOnce<PetBornPreviewWindow>(new PetBornPreviewWindow.WindowArgs { EggData = eggData, PetData = pet, CallBack = OnCloseClick });
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        AnalyticsController.TrackEvent(MetricaKeys.incubatorOpened);
        // The slider works in fractions from 0 to 1, which is what ShowProgress passes to it.
        progressBarSlider.Init(0, 1);
        currentIncubationState = null;
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += UpdateState;
        // Must come before the hint check below, which relies on eggData being filled from the
        // profile.
        UpdateState();
        if (eggData == null && Profile.IsFirstTimeIncubation())
            ShowNestHintAsync().RunInParrallel(configureAwait: true);
    }

    protected override void OnBeforeHide()
    {
        // The client may already be gone when the window hides; otherwise both handlers must come
        // off, or they would go on updating a hidden window.
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= UpdateState;
        }

        base.OnBeforeHide();
    }

    protected override void OnClosed() => Args<WindowArgs>()?.OnClosed?.Invoke();

    private static string Time(float seconds) => FormatUtils.FormatTimerDynamicShort(seconds);

    private static float Seconds(float hours) => (float)TimeSpan.FromHours(hours).TotalSeconds;

    /// <summary>Not before the window is open: that ends all hints.</summary>
    private async Task ShowNestHintAsync()
    {
        await Frame.Delay(HintDelay);
        // During the delay the player may have closed this window or opened another over it, and
        // the hint would then point at something covered.
        if (WindowManager.S.IsTopWindow(this))
            TutorialOverlay.S.ShowHintFor(
                slotIconImage, Localizer.Get(LocKeys.petIncubatorFirstTimeHint), TutorialOverlay.HintSide.Bottom,
                default, TutorialHintType2.IncubatorFirstTimeHint, showMentor: true, completeOnShow: true);
    }

    private async Task SpeedUpAsync()
    {
        if (!Profile.IsIncubationSpeedUpReady(eggData))
            return;
        AnalyticsController.TrackEvent(MetricaKeys.incubatorTimeBoostClick);
        await Profile.SpeedUpIncubationAsync();
        // Redraws at once instead of waiting for the next tick.
        UpdateState();
    }

    /// <summary>Writes every control, whatever it showed before.</summary>
    private void UpdateState()
    {
        var player = ClientProfile.S.Base;
        eggData = player.LastIncubationEggTypeId is { } egg ? StaticData.S.GetPetEggItemData(egg) : null;
        // The order matters: a warmed egg that has finished also has a warming time above 0, so it
        // would count as Heating if that were tested first.
        var state = eggData == null ? IncubationState.Empty
            : Profile.IsIncubationFinished(eggData) ? IncubationState.IncubationReady
            : player.LastIncubationTimeUTCTicks > 0 ? IncubationState.Heating
            : IncubationState.WithEgg;
        // Ticks repeat this method, so only the change into ready is reported, once per opening.
        if (state == IncubationState.IncubationReady && currentIncubationState != state)
            AnalyticsController.TrackEvent(MetricaKeys.incubatorIncubaionReady);
        currentIncubationState = state;
        ShowNest(state);
        ShowProgress(state);
        ShowWarmth(state);
        // While heating, the button is hidden until the cool-down has passed.
        timeBoostButton.Owner.SetActive(state is IncubationState.WithEgg or IncubationState.IncubationReady
            || (state == IncubationState.Heating && Profile.IsIncubationSpeedUpReady(eggData)));
        timeBoostButton.Text = Localizer.Get(state == IncubationState.IncubationReady ? LocKeys.ui_btObserve : LocKeys.ui_btSpeedUp);
        closeButton.Owner.SetActive(state != IncubationState.IncubationReady);
        closeButton.Text = Localizer.Get(LocKeys.ui_btClose);
    }

    private void ShowNest(IncubationState state)
    {
        if (state == IncubationState.Empty)
            slotIconImage.SetEmpty();
        else
            slotIconImage.SetFull(EggLooks?.defaultIcon);
        // Must follow SetEmpty or SetFull, because Highlight looks at whether the egg icon is
        // active and leaves an empty nest dark.
        slotIconImage.Highlight(true);
        slotIconImage.SetHeating(state == IncubationState.Heating);
        slotIconImage.SetIncubationReady(state == IncubationState.IncubationReady);
        petBornbackground.Owner.SetActive(state == IncubationState.IncubationReady);
        progressBarTitle.Value = Localizer.Get(state switch
        {
            IncubationState.Empty => LocKeys.petIncubationNoEgg,
            IncubationState.WithEgg => LocKeys.petIncubationNoEnoughWarm,
            IncubationState.Heating => LocKeys.petIncubationProcess,
            _ => LocKeys.petIncubationReady,
        });
    }

    private void ShowProgress(IncubationState state)
    {
        float total = Seconds(eggData?.IncubationTotalTimeHours ?? 0);
        float left = state == IncubationState.Heating ? Profile.GetIncubationSecondsLeft(eggData!) : total;
        progressBarSlider.Owner.SetActive(state != IncubationState.IncubationReady);
        // The share of time already done: with 8 hours in total (28800 s) and 7200 s left, 21600 /
        // 28800 gives 0.75. Other states get 0 without dividing, as the total is 0 when there is
        // no egg.
        progressBarSlider.SetDelta(state == IncubationState.Heating ? (total - left) / total : 0);
        progressBarCounter.SetActive(state is IncubationState.WithEgg or IncubationState.Heating);
        progressBarText.Value = Time(left);
        progressBarImageFrom.Src = EggLooks?.defaultIcon ?? "egg";
        progressBarImageTo.Src = (Pet is { } pet ? GlobalSettings.S.LoadPetViewParameters(pet)?.PetIcon : null) ?? "paw";
        progressBarImageFrom.Gray = progressBarImageTo.Gray = state == IncubationState.Empty ? NoEggGray : 0;
    }

    private void ShowWarmth(IncubationState state)
    {
        HeatingLoadingBar.SetActive(state != IncubationState.IncubationReady);
        incubationDiscriptionText.Owner.SetActive(state == IncubationState.IncubationReady);
        incubationDiscriptionText.Value = Localizer.Get(LocKeys.petIncubationReadyDesc);
        heatingIcon.Color = state == IncubationState.Heating ? heatingImageHeatColor : heatingImageNonHeatColor;
        float coolDown = Seconds(eggData?.IncubationSpeedUpCoolDownTimeHours ?? 0);
        // Seconds until the next warming is allowed: a cool-down of 2 hours (7200 s) begun 1800 s
        // ago leaves 5400, and the bar below is filled to 0.75 and drains towards 0.
        float wait = state != IncubationState.Heating || Profile.IsIncubationSpeedUpReady(eggData) ? 0
            : coolDown - (float)TimeSpan.FromTicks(GameplayTime.UtcTicks - ClientProfile.S.Base.StartIncubationSpeedUpTimeUTCTicks).TotalSeconds;
        heatingProgressbarImage.FillAmount = wait > 0 ? wait / coolDown : 0;
        // The last arm also takes a ready egg, whose wait is 0; eggData can't be null there, since
        // the first arm has caught Empty.
        heatTimerInfo.Value = state switch
        {
            IncubationState.Empty => Localizer.Get(LocKeys.petIncubationNoEggDesc),
            IncubationState.WithEgg => FormatUtils.Colored(heatWarningColor, Localizer.Get(LocKeys.petIncubationStartHeatDesc)),
            _ when wait > 0 => WithTime(LocKeys.petIncubationSpeedUp, wait),
            _ => WithTime(LocKeys.petIncubationSpeedUpReady, Seconds(eggData!.IncubationSessionTimeHours)),
        };
    }

    private string WithTime(LocKey text, float seconds) =>
        $"{FormatUtils.Colored(heatTextTimerColor, Localizer.Get(text))} {FormatUtils.Colored(heatTimerColor, Time(seconds))}";

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        // The egg and its times are read from the profile's base part, so other changes need no
        // redraw.
        if (changes.HasFlag(ProfileUpdateFlags.Base))
            UpdateState();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>The player has closed it.</summary>
        public Action? OnClosed { get; set; }
    }
}
