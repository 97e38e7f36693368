using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Who the player is, as it is stored.</summary>
public sealed class SProfileBase
{
    public long PlayerId { get; set; }

    public long UpdateTimeUTC { get; set; }

    public int MaxBattlePower { get; set; }

    public string? Nickname { get; set; }

    public long NicknameChangingTimeUTC { get; set; }

    public long? ChRef { get; set; }

    public PlayerAccountType AccountType { get; set; }

    public int SessionsCount { get; set; }

    public long? GameStartTicks { get; set; }

    public int UpdatingGameRewardVersion { get; set; }

    public bool WasUpdatingGameRewardEverReceived { get; set; }

    public List<int>? processedNoticeIdsList { get; set; }

    public List<int>? processedRewardedNoticeIdsList { get; set; }

    public Dictionary<string, int>? stats { get; set; }

    public long[]? Characters { get; set; }

    public int DuelistsLeaderboardIteration { get; set; }

    public byte[]? DuelistsLeaderboardRewardData { get; set; }

    public int GladiatorArenaIteration { get; set; }

    public byte[]? GladiatorArenaRewardData { get; set; }

    public int GlobalLeaderboardIteration { get; set; }

    public byte[]? GlobalLeaderboardRewardData { get; set; }

    public float IncubationTimeSpendSeconds { get; set; }

    public long? PetId { get; set; }

    public long LastIncubationTimeUTC { get; set; }

    public long? LastIncubationEggTypeId { get; set; }

    public long StartIncubationSpeedUpTimeUTCTicks { get; set; }

    public static SProfileBase? FromClientInfo(ProfileBase? x) => x == null ? null : new()
    {
        PlayerId = x.PlayerId,
        UpdateTimeUTC = x.UpdateTimeUTC,
        MaxBattlePower = x.MaxBattlePower,
        Nickname = x.Nickname,
        NicknameChangingTimeUTC = x.NicknameChangingTimeUTC,
        ChRef = x.CharacterDataRef,
        AccountType = x.AccountType,
        SessionsCount = x.SessionsCount,
        GameStartTicks = x.GameStartTicks,
        UpdatingGameRewardVersion = x.UpdatingGameRewardVersion,
        WasUpdatingGameRewardEverReceived = x.WasUpdatingGameRewardEverReceived,
        processedNoticeIdsList = x.ProcessedNoticeIdsList,
        processedRewardedNoticeIdsList = x.ProcessedRewardedNoticeIdsList,
        stats = x.StatisticsCounters,
        Characters = x.UnlockedCharacters,
        DuelistsLeaderboardIteration = x.DuelistsLeaderboardIteration,
        DuelistsLeaderboardRewardData = x.DuelistsLeaderboardRewardData.OrNothing(),
        GladiatorArenaIteration = x.GladiatorArenaIteration,
        GladiatorArenaRewardData = x.GladiatorArenaRewardData.OrNothing(),
        GlobalLeaderboardIteration = x.GlobalLeaderboardIteration,
        GlobalLeaderboardRewardData = x.GlobalLeaderboardRewardData.OrNothing(),
        IncubationTimeSpendSeconds = x.IncubationTimeSpendSeconds,
        PetId = x.PetId,
        LastIncubationTimeUTC = x.LastIncubationTimeUTCTicks,
        LastIncubationEggTypeId = x.LastIncubationEggTypeId,
        StartIncubationSpeedUpTimeUTCTicks = x.StartIncubationSpeedUpTimeUTCTicks,
    };

    public ProfileBase ToClientInfo() => new()
    {
        PlayerId = PlayerId,
        UpdateTimeUTC = UpdateTimeUTC,
        MaxBattlePower = MaxBattlePower,
        Nickname = Nickname ?? "",
        NicknameChangingTimeUTC = NicknameChangingTimeUTC,
        CharacterDataRef = ChRef,
        AccountType = AccountType,
        SessionsCount = SessionsCount,
        GameStartTicks = GameStartTicks,
        UpdatingGameRewardVersion = UpdatingGameRewardVersion,
        WasUpdatingGameRewardEverReceived = WasUpdatingGameRewardEverReceived,
        ProcessedNoticeIdsList = processedNoticeIdsList ?? [],
        ProcessedRewardedNoticeIdsList = processedRewardedNoticeIdsList ?? [],
        StatisticsCounters = stats ?? [],
        UnlockedCharacters = Characters ?? [],
        DuelistsLeaderboardIteration = DuelistsLeaderboardIteration,
        DuelistsLeaderboardRewardData = DuelistsLeaderboardRewardData ?? [],
        GladiatorArenaIteration = GladiatorArenaIteration,
        GladiatorArenaRewardData = GladiatorArenaRewardData ?? [],
        GlobalLeaderboardIteration = GlobalLeaderboardIteration,
        GlobalLeaderboardRewardData = GlobalLeaderboardRewardData ?? [],
        IncubationTimeSpendSeconds = IncubationTimeSpendSeconds,
        PetId = PetId,
        LastIncubationTimeUTCTicks = LastIncubationTimeUTC,
        LastIncubationEggTypeId = LastIncubationEggTypeId,
        StartIncubationSpeedUpTimeUTCTicks = StartIncubationSpeedUpTimeUTCTicks,
    };
}
