/*
 * Shows a map contract at each of its stages in one popup: offered, offered as a replacement,
 * under way, completed, or none at all. The Mode in WindowArgs decides which parts are visible.
 * OnAfterShow looks up the template, which ShowTask and ShowRewards then read, while progress and
 * expiry come from the contract that the player holds. An offer is accepted through TakeAsync; a
 * completed contract comes in through ReportAsync, which gets the rewards first and then opens the
 * window.
 */
using System.Globalization;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>A favour that somebody on the map asks for: the offer, how far it is, and what the player has got for it.</summary>
public sealed class ContractInfoWindow : PopupWindow, IGameEventQueueBlocker
{
    /// <summary>
    /// Limits the possible rewards only; those actually received are passed on in full.
    /// </summary>
    private const int MaxPossibleRewards = 6;

    private readonly UIHeader header;
    private readonly Image giver;
    private readonly SceneObject pContractReplacementSeparator;
    private readonly SceneObject pContractReplacement;
    private readonly SceneObject pProgress;
    private readonly SceneObject pRewardsSeparator;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemTemplate;
    private readonly Text lbDescription;
    private readonly Text lbProgressAmount;
    private readonly Text lbProgressTargetAmount;
    private readonly Text lbRewards;
    private readonly Text lbTimer;
    private readonly Bar barProgress;
    private readonly SceneObject btRefuse;
    private readonly SceneObject btTake;
    private readonly SceneObject btClaim;
    private readonly SceneObject btClose;
    private readonly Color timeLimitColor;
    private readonly Color targetAmountColor;

    [NotCopied]
    private readonly OneAtATime taking = new();

    /// <summary>
    /// Set in OnAfterShow from the id in the arguments. Null for an unknown id, and the window then
    /// says that there are no contracts.
    /// </summary>
    [NotCopied]
    private ContractTemplateData? data;

    public enum Modes
    {
        TakeContract = 0,
        ReplaceContract = 1,
        ContractStatus = 2,
        ContractReport = 3,
        NoContractStatus = 4,
    }

    public bool IsEventBlocked => true;

    /// <summary>
    /// Only the first contract in the profile counts here; null when there is none.
    /// </summary>
    private static ContractItemInfo? Held => ClientProfile.S.Contracts.Contracts.FirstOrDefault();

    /// <summary>
    /// Opened without arguments, the window behaves as if there were no contract.
    /// </summary>
    private Modes Mode => Args<WindowArgs>()?.Mode ?? Modes.NoContractStatus;

    /// <summary>Rewards the player for a completed task.</summary>
    /// <returns>True when he has seen it; false when there was nothing to reward.</returns>
    public static async Task<bool> ReportAsync(long contractTemplateId)
    {
        // The rewards are fetched before the window opens; a null answer opens nothing.
        if (await Client.S.Profile.ReportCompletedContractAsync(contractTemplateId) is not { } rewards)
            return false;
        await WindowManager.S.PushModalWindowAsync<ContractInfoWindow>(
            new WindowArgs { ContractTemplateDataRef = contractTemplateId, ActualRewards = rewards, Mode = Modes.ContractReport });
        return true;
    }

    /// <summary>
    /// The interpolation turns a missing template into an empty text instead of null, so analytics
    /// gets a string either way.
    /// </summary>
    public static string NameOfType(long contractTemplateId) => $"{StaticData.S.ContractTemplates.GetValueOrDefault(contractTemplateId)?.Type}";

    public void OnTakeButtonClick()
    {
        if (Args<WindowArgs>()?.ContractGiverInfo is { } offering)
            taking.RunAsync(() => TakeAsync(offering)).RunInParrallel(configureAwait: true);
    }

    /// <summary>Shows what the player has been given already.</summary>
    public void OnClaimButtonClick()
    {
        // A second click while the reward window is open does nothing, so neither the window nor
        // the analytics event is doubled.
        if (Args<WindowArgs>() is not { ActualRewards: { } rewards } args || WindowManager.S.GetWindow<GainRewardWindow>() != null)
            return;
        // Closing the reward window closes this one too, through OnClosed.
        WindowManager.S.PushWindow<GainRewardWindow>(new GainRewardWindow.WindowArgs { Rewards = rewards, UseCloseButton = true, OnClosed = OnCloseClick });
        AnalyticsController.TrackEvent(MetricaKeys.contractsCompleted, new AnalyticsParam("type", NameOfType(args.ContractTemplateDataRef)));
    }

    /// <summary>Whoever has asked is left as well.</summary>
    public override void OnCloseClick()
    {
        // An expired timer and a finished TakeAsync also end here, so the map panel closes with
        // them.
        WindowManager.S.GetWindow<MainWindow>()?.CloseMapInfoPanel();
        base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        header.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        // Hooked up before the call of UpdateTimer below, which may close the window at once;
        // OnBeforeHide then finds the handler to remove.
        Client.S.GameEvents.OnSecondsTick += UpdateTimer;
        // Has to come before ShowTask and ShowRewards, since both read it.
        data = StaticData.S.ContractTemplates.GetValueOrDefault(Args<WindowArgs>()?.ContractTemplateDataRef ?? 0);
        giver.Src = Mode == Modes.ContractReport && data?.Type == ContractTypes.Delivery ? "Contracts/Receiver" : "Contracts/Giver";
        ShowTask();
        // The count decides whether the reward list and its separator are visible at all.
        bool hasRewards = ShowRewards() > 0, isOffer = Mode is Modes.TakeContract or Modes.ReplaceContract;
        lbTimer.Owner.SetActive(Mode == Modes.ContractStatus);
        // Deliveries show no progress, nor does a contract whose template is missing.
        pProgress.SetActive(Mode == Modes.ContractStatus && data is { Type: not ContractTypes.Delivery });
        pContractReplacementSeparator.SetActive(Mode == Modes.ReplaceContract);
        pContractReplacement.SetActive(Mode == Modes.ReplaceContract);
        pRewardsSeparator.SetActive(hasRewards);
        itemsRoot.Owner.SetActive(hasRewards);
        btRefuse.SetActive(isOffer);
        btTake.SetActive(isOffer);
        btClaim.SetActive(Mode == Modes.ContractReport);
        btClose.SetActive(Mode is Modes.ContractStatus or Modes.NoContractStatus);
        UpdateTimer();
        Owner.RecursiveUpdateLayout();
    }

    /// <summary>
    /// The labels and rewards are built again from the same data; what is visible depends on Mode
    /// and doesn't change with the language.
    /// </summary>
    protected override void OnLanguageChanged()
    {
        ShowTask();
        ShowRewards();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= UpdateTimer;
        base.OnBeforeHide();
    }

    private void ShowTask()
    {
        // An offer brings its own target, which goes before that of the held contract: when
        // replacing, the text names the new amount.
        int target = Args<WindowArgs>()?.ContractGiverInfo?.TargetAmount ?? Held?.TargetAmount ?? 0;
        int current = Held?.CurrentAmount ?? 0;
        // 3 of 12 gives 0.25. The check keeps a missing target of 0 from being divided by.
        barProgress.Value = target > 0 ? (float)current / target : 0;
        lbProgressAmount.Value = $"{current}";
        lbProgressTargetAmount.Value = $"{target}";
        // The first case that fits wins: no contract, then the report's closing text, then the
        // task with amount and time filled in. Minutes become seconds for the formatter, so 90
        // gives 5400. Non-breaking spaces keep the time together on one line, and a missing
        // translation gives an empty text.
        lbDescription.Value = data == null || Mode == Modes.NoContractStatus ? Localizer.Get(LocKeys.ContractInfoWindowNoContracts)
            : Mode == Modes.ContractReport ? data.LocAdditionalDescription
            : Localizer.Get(LocCategory.Contracts, data.DataId)?.Get(
                EntityLocType.Desc,
                LocTag.Amount.To(target, FormatUtils.Colored(targetAmountColor, $"{target}")),
                LocTag.Time.To(FormatUtils.Colored(timeLimitColor, FormatUtils.FormatTimerFull(data.DurationMinutes * 60).Replace(' ', '\u00a0')))) ?? "";
    }

    /// <returns>How many there are.</returns>
    private int ShowRewards()
    {
        bool isReport = Mode == Modes.ContractReport;
        lbRewards.Value = Localizer.Get(isReport ? LocKeys.ContractInfoWindowActualRewards : LocKeys.ContractInfoWindowPossibleRewards);
        if (isReport)
            return UIGlobals.S.CreateRewards(itemsRoot, NeededArgs<WindowArgs>().ActualRewards, CreateItem);
        var possible = Mode == Modes.NoContractStatus ? [] : data?.Rewards?.ItemsList ?? [];
        // Sorted by rising probability before the cut, so the least likely rewards are kept: of
        // nine candidates, the three most likely are dropped. Hidden, random and unavailable ones
        // are filtered out first, so they take up no place.
        return UIGlobals.S.CreateRewards(
            itemsRoot,
            [.. possible.Where(x => x.Visible && x.Type != RewardType.RandomItems && Server.S.Logic.IsAvailableResource(x)).OrderBy(x => x.Probability).Take(MaxPossibleRewards)],
            CreateItem);
    }

    private InventorySingleItemView CreateItem()
    {
        var item = itemTemplate.Instantiate();
        item.Owner.SetActive(true);
        return item;
    }

    /// <summary>What is over needs no window any more.</summary>
    private void UpdateTimer()
    {
        if (Mode != Modes.ContractStatus)
            return;
        // No held contract counts as no time left, so the window also closes when the contract has
        // gone.
        double left = Held == null ? 0 : GameplayTime.SecondsUntil(Held.ExpirationTimeTicks);
        if (left > 0)
            lbTimer.Value = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.ContractInfoWindowTimer), FormatUtils.FormatTimerDynamicShort((float)left));
        else
            OnCloseClick();
    }

    private async Task TakeAsync(MapContractGiverInfo offering)
    {
        // Read before the call below, after which the held contract may already be the new one.
        string oldType = Mode == Modes.ReplaceContract && Held is { } replaced ? NameOfType(replaced.TemplateDataRef) : "unknown";
        if (await Client.S.Profile.TakeContract(offering.ToDesc()))
            AnalyticsController.TrackEvent(
                Mode == Modes.ReplaceContract ? MetricaKeys.contractsReplaced : MetricaKeys.contractsTaken,
                new("new type", $"{data?.Type}"),
                new("old type", oldType));
        else
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
        // Reached after success and after the failure dialog alike, so a failed attempt doesn't
        // leave the offer open.
        OnCloseClick();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public long ContractTemplateDataRef { get; set; }

        /// <summary>
        /// The offer itself; without it the take button does nothing, and the target comes from the
        /// held contract.
        /// </summary>
        public MapContractGiverInfo? ContractGiverInfo { get; set; }

        /// <summary>What the player has got for it.</summary>
        public RewardList? ActualRewards { get; set; }

        public Modes Mode { get; set; }
    }
}
