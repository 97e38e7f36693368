using System.Globalization;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>What the places from one to another bring at the season's end.</summary>
public sealed class LeaderboardsRewardsView : ListBaseView
{
    private readonly Control backgroundImage;
    private readonly Text lbHeader;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;

    /// <summary>The surface of all but the first one.</summary>
    private readonly string secondaryRewardsBackgroundMaterial = "";

    [NotCopied]
    private string? firstBackground;

    public override int ColumnsCount => 0;

    public override void UpdateItem(IListViewModel viewModel)
    {
        var (min, rewards) = Cast<LeaderboardsRewardsItemViewModel>(viewModel);
        firstBackground ??= backgroundImage.Skin;
        backgroundImage.Skin = min == 1 ? firstBackground : secondaryRewardsBackgroundMaterial;
        var places = min == rewards.MaxPlace ? LocKeys.tournamentRewardTakenPlace : LocKeys.leaderboardsRewardsTitleLabel;
        lbHeader.Value = string.Format(CultureInfo.InvariantCulture, Localizer.Get(places), min, rewards.MaxPlace);
        UIGlobals.S.CreateRewards(itemsRoot, new RewardList(RewardSourceType.Leaderboard, rewards.RewardsList.Select(x => x.ToReward())), InstantiateItem);
    }

    private InventorySingleItemView InstantiateItem()
    {
        var item = itemPrefab.Instantiate(null);
        item.Owner.SetActive(true);
        return item;
    }
}

/// <param name="MinPlace">The first place that gets it; the last one stands in the rewards.</param>
public sealed record LeaderboardsRewardsItemViewModel(int MinPlace, LeaderboardPlacesRangeRewardsInfo Rewards) : IListViewModel
{
    public object? UserData { get; set; }
}
