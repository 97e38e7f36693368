/*
 * Shows a bonus pack in a popup and sells it. The static show methods choose one of two subclasses
 * by the number of rewards and hand the pack over in WindowArgs. OnAfterShow then marks the pack's
 * present run as seen, fills the view and hooks UpdateState to the seconds tick; OnBeforeHide
 * unhooks it. UpdateState refreshes price and countdown, and closes the window when the time is
 * up. Seen runs are kept in ClientSettings, in one list for packs linked to an event and in
 * another for the rest.
 */
using System.Globalization;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>Offers a pack, in the pack's own colours, as long as it is there.</summary>
public abstract class StarterPackWindow : PopupWindow, IGameEventQueueBlocker
{
    /// <summary>
    /// The least number of rewards for StarterPackManyRewardsWindow: a pack of three opens the
    /// default window, a pack of four the other one.
    /// </summary>
    private const int ManyRewards = 4;

    private readonly UIHeader header;
    private readonly Control background;
    private readonly Control itemsBackground;
    private readonly RawImage texBanner;
    private readonly Image bannerIcon;
    private readonly SceneObject pTimer;
    private readonly Text lbTimer;
    private readonly RectNode itemsRoot;
    private readonly RewardView itemPrefab;
    private readonly RewardView creaturePrefab;
    private readonly Text lbSpecialItemName;
    private readonly Text lbDesc;
    private readonly UIBuyButtonPlace btBuy;
    private readonly SpecialOfferSalePanel salePanel;
    private readonly Color timerColor = Color.White;

    public bool IsEventBlocked => true;

    private BonusPackData? Data => Args<WindowArgs>()?.Data;

    public static void ShowStarterPackWindow(BonusPackData? pack)
    {
        if (pack == null)
            Log.LogError("Data is null");
        else if (pack.Rewards.Length < ManyRewards)
            WindowManager.S.PushWindowOnce<StarterPackDefaultWindow>(new WindowArgs { Data = pack });
        else
            WindowManager.S.PushWindowOnce<StarterPackManyRewardsWindow>(new WindowArgs { Data = pack });
    }

    /// <summary>Ends when the player has closed the offer.</summary>
    public static Task ShowStarterPackWindowAsync(BonusPackData? pack, CancellationToken ct)
    {
        if (pack == null)
        {
            Log.LogError("Data is null");
            // A finished task lets the caller go on as if the offer had been closed at once.
            return Task.CompletedTask;
        }

        var args = new WindowArgs { Data = pack };
        // The same threshold as in ShowStarterPackWindow; if the two differed, a pack's layout
        // would depend on how it was opened.
        return pack.Rewards.Length < ManyRewards
            ? WindowManager.S.PushModalWindowAsync<StarterPackDefaultWindow>(args, ct)
            : WindowManager.S.PushModalWindowAsync<StarterPackManyRewardsWindow>(args, ct);
    }

    /// <summary>The present run of a pack, as it is remembered: the player has seen its offer.</summary>
    public static bool WasReported(BonusPackData pack) => pack.LinkedEventId != 0
        ? FindEventRun(pack) is not { } run || ClientSettings.ReportedEventLinkedShopPacks.Value.Contains(run)
        : FindActivation(pack) is { } date && ClientSettings.ReportedShopPacks.Value.Contains(date);

    /// <summary>Creatures stand first; a single one makes room for one other thing when there are more.</summary>
    public static RewardInfo[] Order(RewardInfo[] rewards)
    {
        // FindAll keeps the given order within each group. With one creature C and others A and B
        // the result is A, C, B, so C comes second; with C and A alone it is C, A; with creatures
        // C, D and others A, B it is C, D, A, B.
        var creatures = Array.FindAll(rewards, x => x.Type == RewardType.Creature);
        var others = Array.FindAll(rewards, x => x.Type != RewardType.Creature);
        return creatures.Length == 1 && others.Length > 1 ? [others[0], creatures[0], .. others[1..]] : [.. creatures, .. others];
    }

    public void OnBuyClick()
    {
        if (Data is { } pack)
            ShopPurchase.BuyAndClose(this, pack);
        else
            Log.LogError("Error! Data is null");
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        // Nothing is hooked up yet when the pack is missing; removing a handler that was never
        // added, as OnBeforeHide then does, has no effect.
        if (Data is not { } pack)
        {
            ClosePopupWindow();
            return;
        }

        // The run counts as seen from the moment the window shows, whether or not the player buys.
        Report(pack);
        var language = GameManager.S.Language;
        // A pack without an entry here leaves the window's own colours and banner untouched.
        if (GlobalSettings.S.ShopPacks[pack] is { } looks)
        {
            header.SetBgColor(looks.headerColor);
            (background.Color, itemsBackground.Color) = (looks.backgroundColor, looks.itemsBackgroundColor);
            looks.ShowBanner(texBanner, bannerIcon);
        }

        header.SetView(UIHeader.HeaderViewType.Simple, false);
        header.SetText(pack.GetTitle(language));
        lbDesc.Value = pack.GetDescription(language);
        salePanel.SetSale(pack.GetBonusAmount(language), pack.GetBonusDescription(language));
        ShowRewards(pack);
        // Called once by hand, so that price and countdown are there before the first tick.
        UpdateState();
        Client.S.GameEvents.OnSecondsTick += UpdateState;
        AnalyticsController.TrackEvent(MetricaKeys.offersWindowOpen, new AnalyticsParam(MetricaKeys.storeId, pack.DataId));
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnBeforeHide()
    {
        // Client.S may be null here. The handler has to go, or each tick would still update a
        // hidden window.
        Client.S?.GameEvents.OnSecondsTick -= UpdateState;
        itemsRoot.DestroyAllChildren();
        base.OnBeforeHide();
    }

    /// <summary>
    /// Null when the player's shop holds no entry for the pack. The activation time stands for the
    /// run of a pack that isn't linked to an event.
    /// </summary>
    private static DateTime? FindActivation(BonusPackData pack) =>
        ClientProfile.S.Shop.GetItem(pack) is { } entry ? new DateTime(entry.ActivationTimeUTC, DateTimeKind.Utc) : null;

    /// <summary>
    /// The pack's id and the event's start time make up a run, so the same event with a new start
    /// counts as not seen yet. A new object is built at each call, so the search in WasReported
    /// depends on the type comparing by value.
    /// </summary>
    private static EventLinkedBonusPackActivationData? FindEventRun(BonusPackData pack) =>
        StaticData.S.RemoteGameData.GameEvents.GetValueOrDefault(pack.LinkedEventId) is { } linked
            ? new EventLinkedBonusPackActivationData(pack.DataId, linked.StartDateUtc.Ticks)
            : null;

    /// <summary>The same run isn't offered again by itself.</summary>
    private static void Report(BonusPackData pack)
    {
        // For a linked pack whose event isn't found this is true as well, which is why
        // FindEventRun can't give null below. An unlinked pack without an activation gets past
        // this check, but then has no date to store.
        if (WasReported(pack))
            return;
        if (pack.LinkedEventId != 0)
            ClientSettings.ReportedEventLinkedShopPacks.Value = [.. ClientSettings.ReportedEventLinkedShopPacks.Value, FindEventRun(pack)!];
        else if (FindActivation(pack) is { } date)
            ClientSettings.ReportedShopPacks.Value = [.. ClientSettings.ReportedShopPacks.Value, date];
    }

    private void ShowRewards(BonusPackData pack)
    {
        // Keeps the rewards of an earlier filling from staying beside the new ones.
        itemsRoot.DestroyAllChildren();
        foreach (var reward in Order(pack.Rewards))
        {
            var view = (reward.Type == RewardType.Creature ? creaturePrefab : itemPrefab).Instantiate(itemsRoot);
            // Switched on explicitly, so the template itself can stay hidden.
            view.Owner.SetActive(true);
            view.Init(reward);
        }

        // Searches the pack's own order, not the displayed one; when both kinds are there, the
        // later one gives the name. With neither, or with no parameters for it, the label is
        // hidden.
        var special = Array.FindLast(pack.Rewards, x => x.Type == RewardType.MagicGlove_L1 || x.Type == RewardType.MagicWand_L1);
        string? name = special == null ? null : GlobalSettings.S.LoadParameters(special.Type)?.LocName;
        lbSpecialItemName.Owner.SetActive(name != null);
        lbSpecialItemName.Value = name ?? "";
    }

    private void UpdateState()
    {
        // Never null here, since OnAfterShow calls and hooks up this method only after it has
        // found a pack.
        var pack = Data!;
        ShopPurchase.ShowPrice(btBuy, pack);
        // Null means no time limit: the timer is hidden and the window stays open. Zero or less
        // means the time is over, and the window closes as if by the player's click.
        double? left = BonusPacksConroller.GetSecondsLeft(pack);
        pTimer.SetActive(left != null);
        if (left is not { } seconds)
            return;
        if (seconds > 0)
        {
            lbTimer.Value = string.Format(
                CultureInfo.InvariantCulture, Localizer.Get(LocKeys.StarterPackWindowTimer), FormatUtils.Colored(timerColor, FormatUtils.FormatTimerDynamicShort((float)seconds)));
        }
        else
        {
            OnCloseClick();
        }
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required BonusPackData Data { get; init; }
    }
}

/// <summary>For a few large rewards.</summary>
public sealed class StarterPackDefaultWindow : StarterPackWindow;

/// <summary>For four rewards and more.</summary>
public sealed class StarterPackManyRewardsWindow : StarterPackWindow;
