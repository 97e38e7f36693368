/*
 * Turns rewards into item views under a given node, and answers which rewards have an icon, an
 * info window or a doubling by video. Both CreateRewards methods sort their input and hand a lazy
 * sequence of Create calls to Fill, which empties the node, runs the calls and counts those that
 * made a view. One Create shows a fixed amount, the other a range from minimum to maximum. Both
 * look up creatures by species in the static data and treat the rest as resources with parameters
 * from the global settings.
 */
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <content>Fills parts of windows with rewards.</content>
public sealed partial class UIGlobals
{
    /// <summary>Shows what the player has got.</summary>
    /// <param name="root">Emptied first.</param>
    /// <param name="rewards">None gives an empty list.</param>
    /// <param name="instantiateItem">Makes one more view.</param>
    /// <param name="needAnimShowing">They come in all at once either way.</param>
    /// <returns>How many there are.</returns>
    public int CreateRewards(RectNode root, RewardList? rewards, Func<InventorySingleItemView> instantiateItem, bool needAnimShowing = false) =>
        Fill(root, rewards?.Rewards.SortedByOrder().Select(x => Create(root, x, instantiateItem)) ?? []);

    /// <summary>Shows what the player may get, with how much it can be.</summary>
    public int CreateRewards(RectNode root, IRewardData[] rewardsSrc, Func<InventorySingleItemView> instantiateItem, bool needAnimShowing = false) =>
        Fill(root, rewardsSrc.Where(x => x.Visible).SortedByOrder().Select(x => Create(root, x, instantiateItem)));

    /// <summary>A creature's portrait, or the icon of what it is.</summary>
    /// <param name="type">What the player gets.</param>
    /// <param name="dataRef">Of a creature, the species.</param>
    public string? GetIcon(RewardType type, long dataRef) =>
        type == RewardType.Creature && StaticData.S.Creatures.TryGetValue(dataRef, out var species)
            ? GlobalSettings.S.LoadParameters(species)?.View.avatarImage
            : GetDefaultIcon(type);

    /// <summary>Tells the player what a reward is.</summary>
    public void ShowInfo(RewardType type, long dataRef)
    {
        // A creature whose species is not in the static data fails this test and goes on to the
        // resource test; if neither holds, nothing opens.
        if (type == RewardType.Creature && StaticData.S.Creatures.TryGetValue(dataRef, out var species))
            ShowCreatureWindow(species);
        else if (type.TryToResourceType(out var resource))
            DialogOverlay.S.ShowModalDialogAsync(resource, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    /// <summary>A video may double the reward.</summary>
    public bool IsBonusReward(RewardInfo? reward, RewardSourceType rewardSourceType)
    {
        // The checks run from resource to creature: a resource is decided by its parameters, where
        // missing ones mean no bonus, and a creature by its species. Other types never get a
        // bonus.
        if (reward == null)
            return false;
        if (reward.Type.TryToResourceType(out var type))
            return GlobalSettings.S.LoadParameters(type)?.enableX2Bonus == true;
        if (reward.Type != RewardType.Creature)
            return false;
        if (StaticData.S.Creatures.TryGetValue(reward.DataRef, out var species))
            return species.EnableX2Bonus;
        Log.LogError($"Cannot find data for {reward}");
        return false;
    }

    /// <summary>Those that a video may double; null when there were no rewards at all.</summary>
    public RewardList? GetBonusRewards(RewardSourceType rewardSourceType, List<RewardInfo>? rewards) =>
        rewards is not { Count: > 0 }
            ? null
            : new RewardList(rewardSourceType) { Rewards = [.. rewards.Where(x => IsBonusReward(x, rewardSourceType))] };

    /// <summary>Shows twice the amount where a video has doubled it.</summary>
    public void UpdateItemsWithBonus(RewardSourceType rewardSourceType, IEnumerable<InventorySingleItemView?> items)
    {
        foreach (var item in items)
        {
            // Null items and views without a reward are passed over. The doubled number is worked
            // out from the reward's own amount, so a second call shows the same: 5 gives 10 each
            // time.
            if (item?.RewardInfo is { } reward && IsBonusReward(reward, rewardSourceType))
                item.SetX2Count(2 * reward.Amount);
        }
    }

    /// <summary>
    /// Expects a sequence that has not run yet, because its elements add the views to the root as
    /// they are read.
    /// </summary>
    private static int Fill(RectNode root, IEnumerable<bool> created)
    {
        root.DestroyAllChildren();
        // Counting is what creates the views. It must come after the root is emptied, or the new
        // views would be destroyed with the old, and before the layout, which needs them in place.
        int count = created.Count(x => x);
        root.RecursiveUpdateLayout();
        return count;
    }

    /// <summary>False when there is nothing to show.</summary>
    private bool Create(RectNode root, RewardInfo reward, Func<InventorySingleItemView> instantiateItem)
    {
        if (reward.Type == RewardType.Creature)
        {
            // Checked before instantiateItem is called, so a reward that can't be shown leaves no
            // empty view under the root.
            if (!StaticData.S.Creatures.TryGetValue(reward.DataRef, out var species))
                return false;
            var view = Add(root, instantiateItem());
            (view.RewardInfo, view.BonusX2Enabled) = (reward, species.EnableX2Bonus);
            view.InitSingleCreature(species.Rarity, GlobalSettings.S.LoadParameters(species)?.View.avatarImage, reward.Amount, useXSymbol: false);
            view.SetupOnClick(() => ShowCreatureWindow(species));
            return true;
        }

        if (!IsShownResource(reward.Type, out var parameters))
            return false;
        var item = Add(root, instantiateItem());
        (item.RewardInfo, item.BonusX2Enabled) = (reward, parameters?.enableX2Bonus == true);
        item.InitSingle(parameters?.defaultIcon, reward.Amount, useXSymbol: false);
        Describe(item, parameters);
        return true;
    }

    /// <summary>
    /// Shows a reward that is still to be drawn. The order of cases matters: several things come
    /// first and always get a custom or default picture, then creatures, which ignore a custom
    /// icon, then resources, where a custom icon replaces the usual picture and description.
    /// </summary>
    private bool Create(RectNode root, IRewardData reward, Func<InventorySingleItemView> instantiateItem)
    {
        if (reward.Type == RewardType.RandomItems)
            return false;
        var count = Server.S.Logic.DetermineCount(reward);
        // Null only when the reward names no custom icon; a name that can't be loaded gives
        // defaultIcon. The resource case below relies on this to tell whether a custom picture was
        // asked for.
        var customIcon = reward.CustomIcon.IsNullOrEmpty() ? null : LoadCustomIcon(reward.CustomIcon) ?? defaultIcon;
        if (reward.HasMultipleItems)
        {
            InitCustom(AddActive(), customIcon ?? defaultIcon);
            return true;
        }

        if (reward.Type == RewardType.Creature)
        {
            if (!StaticData.S.Creatures.TryGetValue(reward.DataRef, out var species))
                return false;
            var view = AddActive();
            view.InitMinMaxCreature(species.Rarity, GlobalSettings.S.LoadParameters(species)?.View.avatarImage, count.min, count.max);
            view.SetupOnClick(() => ShowCreatureWindow(species));
            return true;
        }

        if (!IsShownResource(reward.Type, out var parameters))
            return false;
        var item = AddActive();
        if (customIcon != null)
        {
            InitCustom(item, customIcon);
            return true;
        }

        // Reached only without a custom icon, so the picture and the dialog both come from the
        // resource's parameters.
        item.InitMinMax(parameters?.defaultIcon, count.min, count.max);
        Describe(item, parameters);
        return true;

        InventorySingleItemView AddActive()
        {
            var made = Add(root, instantiateItem());
            made.Owner.SetActive(true);
            return made;
        }

        // Takes the dialog's title and description from the icon too, so the picture and its
        // explanation belong together.
        void InitCustom(InventorySingleItemView made, CustomInventoryIcon icon)
        {
            made.InitMinMax(icon, count.min, count.max);
            made.SetupDialog(Localizer.Get(icon.title), Localizer.Get(icon.desc));
        }
    }

    /// <summary>
    /// False for a type that is no resource, which is logged, and for a resource hidden in rewards.
    /// A resource without parameters still counts as shown, so callers must expect true together
    /// with null parameters; its view then has no icon, frame or dialog.
    /// </summary>
    private static bool IsShownResource(RewardType reward, out ResourceParameters? parameters)
    {
        parameters = null;
        if (!reward.TryToResourceType(out var type))
        {
            Log.LogError($"Error! Unknown reward type {reward}");
            return false;
        }

        parameters = GlobalSettings.S.LoadParameters(type);
        return parameters?.hideInRewards != true;
    }

    private static InventorySingleItemView Add(RectNode root, InventorySingleItemView view)
    {
        view.Node.SetParent(root, keepWorld: false);
        return view;
    }

    private static void Describe(InventorySingleItemView item, ResourceParameters? parameters)
    {
        if (parameters == null)
            return;
        item.SetFrame(parameters);
        item.SetupDialog(parameters.LocName, parameters.LocDesc);
    }
}
