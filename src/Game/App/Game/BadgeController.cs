using LibCore.Running;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>Whether a button gets a badge because something new waits behind it. There are none during the tutorial.</summary>
public static class BadgeController
{
    private static readonly PerGame<bool> NewOffers = new(() => false);

    /// <summary>Until the player has looked into the shop.</summary>
    public static bool AreNewShopOffersAvailable
    {
        get => NewOffers.Value;
        set => NewOffers.Value = value;
    }

    /// <summary>The player can open the page where his creatures get their stars.</summary>
    public static bool IsStarRatingOpen => ClientProfile.S.Progress.Level >= StaticData.S.Settings.CreaturesStarRatingIncreaseMinPlayerLevel;

    private static ClientProfileController Profile => Client.S.Profile;

    public static bool NeedCreaturePanelBadge(CollectedCreatureInfo creatureInfo) =>
        TutorialManager.TutorialCompleted && Profile.CheckCreatureUpgrade(creatureInfo.DataRef, out _, out _).CanUpgradeNow();

    public static bool NeedCreatureAbilityBadge(CollectedCreatureInfo creatureInfo) =>
        TutorialManager.TutorialCompleted && Profile.CanUpgradeAnyAbilityNow(creatureInfo.DataRef);

    public static bool NeedCreatureStarRatingBadge(CollectedCreatureInfo creatureInfo) =>
        TutorialManager.TutorialCompleted
        && IsStarRatingOpen
        && Profile.AreConditionsToIncreaseCreatureStarRatingMet(creatureInfo.DataRef)
        && Profile.IsEnoughResourcesForStarRatingIncrease(creatureInfo.DataRef);

    /// <summary>Asks for every creature: for events, not for frames.</summary>
    public static bool NeedCreatureCollectionBadge() => ClientProfile.S.Collection.Creatures.Any(
        x => NeedCreaturePanelBadge(x) || NeedCreatureAbilityBadge(x) || NeedCreatureStarRatingBadge(x));

    public static bool NeedShopBadge() => TutorialManager.TutorialCompleted && (GameManager.S.HasFreeShopItem() || AreNewShopOffersAvailable);

    public static bool NeedMapBadge() =>
        TutorialManager.TutorialCompleted
        && ClientProfile.S.CurrentWorld != MapLayerType.StoneWorld
        && TopPanelOverlay.IsMapLayersAvailable()
        && !TutorialHintType.MapLayersFirstHint.IsCompleted();

    public static bool NeedMapBadge(MapLayerType layer) => NeedMapBadge();
}
