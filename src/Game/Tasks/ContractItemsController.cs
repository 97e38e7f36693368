/*
 * Keeps the map icon of the first contract in the profile, which is the only one it looks at.
 * UpdateView does the work: it picks the contract, sets the icon's visibility and text, starts the
 * clearing of expired contracts and, for a completed one that is no delivery, starts the report.
 * Both tasks run beside the view update and are not awaited, so the view must not count on their
 * results. A click opens the status window of whatever contract is held at that moment.
 */
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>
/// The favour that the player has promised: how much of it is done, or how long he has for a delivery. At its end the reward comes by itself.
/// </summary>
public sealed class ContractItemsController : MapIcon
{
    private readonly Text lbTimer;

    [NotCopied]
    private readonly OneAtATime reporting = new();

    /// <summary>Reported once; what the rules refuse then waits for the giver.</summary>
    [NotCopied]
    private ContractItemInfo? reported;

    private static ContractItemInfo? Held => ClientProfile.S.Contracts.Contracts.FirstOrDefault();

    public void OnContractIconClick()
    {
        if (Held is { } held)
            WindowManager.S.PushWindowOnce<ContractInfoWindow>(
                new ContractInfoWindow.WindowArgs { ContractTemplateDataRef = held.TemplateDataRef, Mode = ContractInfoWindow.Modes.ContractStatus });
    }

    public override void UpdateView()
    {
        var held = TutorialManager.TutorialActive ? null : Held;
        IsShown = held is { State: not QuestState.Completed };
        // A completed contract hides the icon but passes this point, as its report is still to be
        // started below.
        if (held == null)
            return;
        RemoveExpiredAsync().RunInParrallel(configureAwait: true);
        bool isDelivery = StaticData.S.ContractTemplates.GetValueOrDefault(held.TemplateDataRef)?.Type == ContractTypes.Delivery;
        // A delivery shows the time left; the others show their amounts, such as "3 / 5".
        lbTimer.Value = isDelivery
            ? FormatUtils.FormatTimerOneUnit((float)GameplayTime.SecondsUntil(held.ExpirationTimeTicks))
            : $"{held.CurrentAmount} / {held.TargetAmount}";
        // While CanShowTutorialMessage says no, the contract isn't marked as reported, so a later
        // UpdateView tries again.
        if (held.State == QuestState.Completed && !isDelivery && held != reported && TopPanelOverlay.CanShowTutorialMessage())
            reporting.RunAsync(() => ReportAsync(held)).RunInParrallel(configureAwait: true);
    }

    private static async Task RemoveExpiredAsync()
    {
        // The event needs the contract's type, so an expired contract without a template is not
        // tracked.
        if (await Client.S.Profile.CheckContractsUpdateAsync() is { } expired && StaticData.S.ContractTemplates.ContainsKey(expired))
            AnalyticsController.TrackEvent(MetricaKeys.contractsExpired, new AnalyticsParam("type", ContractInfoWindow.NameOfType(expired)));
    }

    private async Task ReportAsync(ContractItemInfo completed)
    {
        // Set before the check, so that a refused contract isn't tried again at the next update.
        reported = completed;
        if (Client.S.Profile.CanReportCompletedContract())
            await ContractInfoWindow.ReportAsync(completed.TemplateDataRef);
    }
}
