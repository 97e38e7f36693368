using OrvikClient.Logic;
using OrvikClient.MainScreen;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>The most significant pack on offer, at the map's edge.</summary>
public sealed class BonusPacksConroller : MapIcon
{
    private readonly BonusPackItem item;

    public override Node? Waiting => item.Node;

    /// <summary>What is offered to the player now, in the order of the game data.</summary>
    public static IEnumerable<BonusPackData> FindActivePacks()
    {
        long now = GameplayTime.UtcTicks;
        foreach (var pack in StaticData.S.RemoteGameData.BonusPacks)
        {
            if (pack is { AvailableToPlayer: true, Category: not ShopCategoryType.EnergyRestorationOffer } && IsOffered(pack, now))
                yield return pack;
        }
    }

    /// <summary>The pack's time runs, the player may still buy it, and its event is there.</summary>
    public static bool IsOffered(BonusPackData pack, long now) =>
        ClientProfile.S.Shop.IsActive(pack, now)
        && (pack.CanBeReactivated || !ClientProfile.S.Shop.IsPurchased(pack))
        && (pack.LinkedEventId == 0 || Server.S.Logic.IsEventAvailable(pack.LinkedEventId, allowExpiredCoopEvents: false, allowCompletedCoopEvents: true));

    /// <summary>None for a pack that never ends.</summary>
    public static double? GetSecondsLeft(BonusPackData pack) => pack.ActiveTimeTicks == 0 || ClientProfile.S.Shop.GetItem(pack) is not { } entry
        ? null
        : GameplayTime.SecondsUntil(entry.ActivationTimeUTC + pack.ActiveTimeTicks);

    public override void UpdateView()
    {
        BonusPackData? best = null;
        foreach (var pack in FindActivePacks())
        {
            if (best == null || pack.Significance > best.Significance)
                best = pack;
        }

        if (best != null)
            item.Show(best);
        IsShown = best != null;
    }
}
