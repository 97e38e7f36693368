using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <content>The list: prizes, and below each of them those who would get it. A tap on a player shows his profile.</content>
public sealed partial class LeaderboardsWindow : IDynamicScrollViewItemProviderEx
{
    private const int TOP_PLACES_AMOUNT = 3;

    private readonly DynamicScrollViewEx dynamicScrollView;
    private readonly ListHeaderView headerView;
    private readonly LeaderboardsRewardsView rewardsItemView;
    private readonly LeaderboardsTopItemView topItemView;
    private readonly LeaderboardsItemView playerItemView;
    private readonly LeaderboardsItemView itemView;
    private readonly ListEmptyView emptyRowView;
    private readonly SceneObject lbNoData;
    private readonly Text lbWhy;

    [NotCopied]
    private readonly List<IListViewModel> rows = new(15);

    [NotCopied]
    private readonly OneAtATime asking = new();

    public event Action? OnItemsUpdated;

    public int TotalCount => rows.Count;

    public IListViewModel GetItemData(int index) => rows[index];

    public float GetItemHeight(int index) => GetItemPrefab(index).Rect.Size.Y;

    public ListBaseView GetItemPrefab(int index) => rows[index] switch
    {
        HeaderViewModel => headerView,
        LeaderboardsRewardsItemViewModel => rewardsItemView,
        LeaderboardsItemViewModel { Place: <= TOP_PLACES_AMOUNT } => topItemView,
        LeaderboardsItemViewModel { IsPlayer: true } => playerItemView,
        LeaderboardsItemViewModel => itemView,
        _ => emptyRowView,
    };

    private static bool IsPlayer(ILeaderboardPlayerEntityData data) => data.Id == ClientProfile.S.ServerPlayerId;

    private static string NameOf(ILeaderboardPlayerEntityData data) =>
        FormatUtils.Plain(IsPlayer(data) ? ClientProfile.S.Base.Nickname : DataProtection.Decrypt(data.Nickname) ?? "");

    /// <summary>Who has no points yet holds a place all the same, but isn't shown.</summary>
    private void UpdateRows()
    {
        rows.Clear();
        rows.Add(new HeaderViewModel { Title = Localizer.Get(selected.GetTitle()) });
        var players = Leaderboards[selected].Rows;
        string scoreIcon = selected.GetScoreIcon();
        for (int place = 1; place <= players.Count; place++)
        {
            var player = players[place - 1];
            if (player.GetScore() == 0)
                continue;
            if (FindRewardsFrom(place) is { } rewards)
                rows.Add(new LeaderboardsRewardsItemViewModel(place, rewards));
            rows.Add(new LeaderboardsItemViewModel(place, player, NameOf(player), IsPlayer(player), scoreIcon));
        }

        ShowWhyEmpty();
        if (Leaderboards[selected].CurrentPlayerOutsiderData != null)
            rows.Add(new EmptyViewModel());
        OnItemsUpdated?.Invoke();
    }

    /// <summary>Whoever names no lobby can only meet himself, and reads how others come here.</summary>
    private void ShowWhyEmpty()
    {
        bool isAlone = rows.Count == 2 && !GlobalSettings.S.Settings.enableRemoteServer;
        lbNoData.SetActive(isAlone || rows.Count == 1);
        lbWhy.Value = Localizer.Get(isAlone ? LocKeys.leaderboardsAlone : LocKeys.leaderboardsNoData);
    }

    /// <summary>None when the place before brings the same, or no season ends.</summary>
    private LeaderboardPlacesRangeRewardsInfo? FindRewardsFrom(int place)
    {
        if (!Leaderboards.GetLeaderboardResetTime(selected, out var end) || end == default)
            return null;
        var all = selected.GetRewards(StaticData.S.RemoteGameData);
        int i = all.FindIndex(x => x.MaxPlace >= place);
        int first = i > 0 ? all[i - 1].MaxPlace + 1 : 1;
        return i >= 0 && place == first ? all[i] : null;
    }

    private void ShowProfile(IDynamicScrollViewItemEx item, object? args)
    {
        if (args is LeaderboardsItemViewModel row)
            asking.RunAsync(() => ShowProfileAsync(row)).RunInParrallel(configureAwait: true);
    }

    private async Task ShowProfileAsync(LeaderboardsItemViewModel row)
    {
        var profile = row.IsPlayer ? Client.S.Profile.GetFullProfileInfo() : await AskForProfileAsync(selected, row);
        if (profile != null && IsVisible)
            WindowManager.S.PushWindowOnce<ProfileWindow>(new ProfileWindow.WindowArgs { Profile = profile });
    }

    /// <summary>None when the lobby can't tell.</summary>
    private static async Task<ProfileShortInfo?> AskForProfileAsync(LeaderboardTypes type, LeaderboardsItemViewModel row)
    {
        // Where the player has risen or fallen since the lobby's last page, the others stand one place off.
        if (!Leaderboards.GetTopPlayerPlaceInLeaderboardServerData(type, row.Data.Id, out int place)
            || await Leaderboards.GetLeaderboardPlayerDetailsFromCacheOrServerAsync(type, (uint)place) is not { } details)
            return null;
        CollectedCreatureInfo[] team = [.. (ProfilePackedDataHelper.Deserialize<CollectedCreatureInfo?[]>(details.Team_Data) ?? []).OfType<CollectedCreatureInfo>()];
        team.ForEach(x => x.CollectionState = CreatureCollectionState.Collected);
        return new ProfileShortInfo
        {
            PlayerId = -1,
            Nickname = row.Name,
            CharacterDataRef = details.Character_Data_Id,
            Level = details.Level,
            Damage_Upgrade = details.Damage_Upgrade,
            Catching_Time_Upgrade = details.Catching_Time_Upgrade,
            Catching_Distance_Upgrade = details.Catching_Distance_Upgrade,
            Chest_Distance_Upgrade = details.Chest_Distance_Upgrade,
            TeamData = team,
        };
    }
}
