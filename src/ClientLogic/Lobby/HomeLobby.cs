using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// The lobby of a player who names no other. It is part of his game, and he is alone there: duelists are made up. It has no seasons, so nobody
/// wins a prize for being the only one, and what he has earned goes with him when he joins others.
/// </summary>
public sealed class HomeLobby : IConnection
{
    /// <summary>What stands in place of an address.</summary>
    public const string Address = "home";

    /// <summary>There is never anything new.</summary>
    private static readonly TimeSpan PagePeriod = TimeSpan.FromDays(1);

    private readonly Random luck = MainThread.Current.Luck.NewRandom();

    public static bool IsMeantBy(ConnectionConfig config) => config.Urls is [Address];

    /// <inheritdoc/>
    public Task<NetOperationResult[]?> SendAsync(NetOperationSessionData? session, NetOperationRequest request, CancellationToken ct) =>
        Task.FromResult<NetOperationResult[]?>(Answer(request) is { } answer ? [answer] : []);

    /// <summary>The player's own game puts him into it.</summary>
    private static T NewPage<T>(int iteration)
        where T : BaseLeaderboardPackedInfo, new() =>
        new() { NextLeaderboardDataUpdateTime = ServerTime.UtcNow + PagePeriod, CurrentIteration = iteration, PlacesLimit = 1 };

    private NetOperationResult? Answer(NetOperationRequest request) => request switch
    {
        NewConnectionReq => new NewConnectionRes { ServerTimeUTC = ServerTime.LocalClientUtcNowTicks },
        CreateProfileReq x => new NewConnectionRes { Profile = x.Profile, Session = new(), ServerTimeUTC = ServerTime.LocalClientUtcNowTicks },
        ArenaMatchmakingBattleDataDebugReportReq => new ArenaMatchmakingBattleDataDebugReportRes(),
        DuelistBattleDataDebugReportReq => new DuelistBattleDataDebugReportRes(),
        ArenaMatchmakingDebugDataReq => new ArenaMatchmakingDebugDataRes(),
        DuelistsDebugDataReq => new DuelistsDebugDataRes(),
        ArenaMatchmakingDataReq => new ArenaMatchmakingDataRes(),
        DuelistDataReq => new DuelistDataRes { BattleData = MakeUpDuelist() },
        GlobalLeaderboardDataReq x => new GlobalLeaderboardDataRes { GlobalLeaderboardData = NewPage<GlobalLeaderboardPackedInfo>(x.IterationIndex) },
        DuelistsLeaderboardDataReq x => new DuelistsLeaderboardDataRes { DuelistsLeaderboardData = NewPage<DuelistsLeaderboardPackedInfo>(x.IterationIndex) },
        GladiatorArenaLeaderboardDataReq x => new GladiatorArenaLeaderboardDataRes
        {
            GladiatorArenaLeaderboardData = NewPage<GladiatorArenaLeaderboardPackedInfo>(x.IterationIndex),
        },
        LeaderboardRewardsClaimingDataReq => new LeaderboardRewardsClaimingDataRes { Result = RewardsClaimingResults.TryAgainLater },
        // What all have done in a lobby is over: the player's own part counts.
        ExorcsimGlobalEventInfoReq => new ExorcsimGlobalEventInfoRes { Data = new ExorcsimGlobalEventInfo { Iteration = -1 } },
        _ => null,
    };

    private DuelistBattleData MakeUpDuelist() => new()
    {
        Nickname = DataProtection.Encrypt(Client.S.SystemData.GenerateNickname(luck.Next())),
        Character_Data_Id = StaticData.S.CharactersIds.RandomItem(luck),
    };
}
