using RuvAzor.Data;

namespace RuvAzor.Lobby;

/// <summary>Finds what would spoil the game for everybody.</summary>
internal static class GameDataRules
{
    /// <summary>In seconds. Every new season takes all players' points: whoever writes 30 has meant days.</summary>
    private const int ShortestSeason = 600;

    /// <summary>In seconds. A game reports four times a minute.</summary>
    private const int ShortestSession = 60;

    /// <summary>What must be more than 0; none of the settings may be less.</summary>
    private static readonly Dictionary<string, int> Least = new()
    {
        [nameof(SettingsInfo.GlobalLeaderboardResetPeriod)] = ShortestSeason,
        [nameof(SettingsInfo.DuelistsLeaderboardResetPeriod)] = ShortestSeason,
        [nameof(SettingsInfo.GladiatorArenaLeaderboardResetPeriod)] = ShortestSeason,
        [nameof(SettingsInfo.LobbySessionTimeoutSecconds)] = ShortestSession,
        [nameof(SettingsInfo.GlobalLeaderboardUpdatePeriod)] = 1,
        [nameof(SettingsInfo.DuelistsLeaderboardUpdatePeriod)] = 1,
        [nameof(SettingsInfo.GladiatorArenaLeaderboardUpdatePeriod)] = 1,
        [nameof(SettingsInfo.GlobalLeaderboardPlacesLimit)] = 1,
        [nameof(SettingsInfo.DuelistsLeaderboardPlacesLimit)] = 1,
        [nameof(SettingsInfo.GladiatorArenaLeaderboardPlacesLimit)] = 1,
        [nameof(SettingsInfo.DuelistsPlayerGroupsLimit)] = 1,
    };

    /// <exception cref="InvalidDataException">Something would.</exception>
    public static void Check(GameDataInfo data)
    {
        foreach (var member in typeof(SettingsInfo).GetProperties())
        {
            int least = Least.GetValueOrDefault(member.Name);
            if (member.GetValue(data.Settings) is int number && number < least)
                throw new InvalidDataException($"Settings.{member.Name} must be {least} at least, not {number}");
        }

        Check(data.GlobalLeaderboardRewards, nameof(data.GlobalLeaderboardRewards));
        Check(data.DuelistsLeaderboardRewards, nameof(data.DuelistsLeaderboardRewards));
        Check(data.GladiatorArenaRewards, nameof(data.GladiatorArenaRewards));
        if (data.BonusPacks.Find(x => x.Price == null || x.PrefabName == "" || x.Items.Length == 0 || Array.Exists(x.Items, i => i.Amount < 1)) is { } pack)
            throw new InvalidDataException($"The pack {pack.DataId} in BonusPacks needs a Price, a PrefabName and Items");
    }

    private static void Check(List<LeaderboardPlacesRangeRewardsInfo> prizes, string name)
    {
        if (prizes.Exists(x => x.MaxPlace < 1 || x.RewardsList.Count == 0 || x.RewardsList.Exists(r => r.Amount < 1)))
            throw new InvalidDataException($"{name} must have places and amounts from 1 on, and a reward for each");
        if (prizes.Exists(x => x.RewardsList.Exists(r => r.RewardType == RewardTypes.NONE)))
            throw new InvalidDataException($"A reward in {name} needs a RewardType");
    }
}
