using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MainScreen;

/// <summary>Asks whether the player likes the game. A yes leads to its page, a no to those who can make it better.</summary>
public sealed class RateGameWindow : PopupWindow, IGameEventQueueBlocker
{
    public bool IsEventBlocked => true;

    public void OnRateClick()
    {
        AnalyticsController.TrackEvent(MetricaKeys.rateGamePositive);
        NativePlugin.OpenNativeStorePage();
        OnCloseClick();
    }

    public void OnNoClick()
    {
        if (Product.Settings.SupportMail.Length > 0)
            ShowRateDialogAsync().RunInParrallel(configureAwait: true);
        OnCloseClick();
    }

    /// <summary>However it is left, the player has been asked.</summary>
    public override void OnCloseClick()
    {
        TutorialHintType.RateWindowShown.MakeCompleted();
        base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        AnalyticsController.TrackEvent(MetricaKeys.rateGameWindowOpening);
    }

    private static async Task ShowRateDialogAsync()
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            LocKeys.dlgRateTitle, LocKeys.dlgRateDesc, LocKeys.dlgRateNoButton, LocKeys.dlgRateYesButton);
        if (answer == DialogResultType.SecondButton)
        {
            AnalyticsController.TrackEvent(MetricaKeys.rateGameNegativeWithFeedback);
            await TechSupport.SendEmailAsync();
        }
        else
        {
            AnalyticsController.TrackEvent(MetricaKeys.rateGameNegativeWithoutFeedback);
        }
    }
}
