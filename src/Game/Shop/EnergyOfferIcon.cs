using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;

namespace OrvikClient.Shop;

/// <summary>Is there while the player has no energy left for the world that he is in, and helps him on.</summary>
public sealed class EnergyOfferIcon : MapIcon
{
    private readonly Node icon;

    public override Node? Waiting => icon;

    public override void UpdateView()
    {
        SpecialOffersController.S.CheckEnergy();
        IsShown = SpecialOffersController.EnergyType is { } energy && ClientProfile.S.GetResource(energy) == 0;
    }

    public void OnEnergyRestorationOfferClick()
    {
        AnalyticsController.TrackEvent(MetricaKeys.HUDEnergyIndicatorTap);
        SpecialOffersController.S.OfferEnergy();
    }

    /// <summary>What else there is to do while the energy comes back.</summary>
    public void ShowGameActivityTooltip() => WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowGameActivityTooltip(
        RandomExtensions.RandomPercent() < 50 ? UIGameActivityTooltip.GameActivityType.GameActivityArena : UIGameActivityTooltip.GameActivityType.GameActivityCampaign);
}
