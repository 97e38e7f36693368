/*
 * Celebrates an active VIP mode with the daily gold and the time left, both worded by VIPWindow.
 * OnAfterShow closes the window if the mode isn't active; otherwise each seconds tick rewrites the
 * time until OnBeforeHide unhooks it.
 */
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.UI.Core;

namespace OrvikClient.Shop;

/// <summary>The player is a VIP now: a small celebration that says what he gets, and until when.</summary>
public sealed class VIPModeActivationWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Text lbGoldReward;
    private readonly Text lbTimer;

    public bool IsEventBlocked => true;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (!GameManager.S.IsVIPModeActive())
        {
            ClosePopupWindow();
            return;
        }

        // FindOffer gives only what is available to the player; without an offer the line stays
        // empty.
        lbGoldReward.Value = VIPWindow.FindOffer() is { } offer ? VIPWindow.DescribeGold(offer) : "";
        ShowTime();
        Client.S.GameEvents.OnSecondsTick += ShowTime;
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= ShowTime;
        base.OnBeforeHide();
    }

    /// <summary>
    /// Only rewrites the text: the window stays open when the time reaches zero.
    /// </summary>
    private void ShowTime() => lbTimer.Value = VIPWindow.DescribeTimeLeft();
}
