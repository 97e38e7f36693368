using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>How strong the player is, and among whom opponents are looked for.</summary>
public sealed partial class ClientProfileController
{
    private static ISystemDataProvider SystemData => Client.S.SystemData;

    /// <summary>The battle power of the arena team.</summary>
    public int GetCurrentPlayerBattlePower() => Player.Collection.Creatures
        .Where(x => Player.Collection.BattleTeam.Contains(x.DataRef) && StaticData.S.Creatures.ContainsKey(x.DataRef))
        .Sum(x => GetBattlePower(x, StaticData.S.Creatures[x.DataRef]));

    public short CalculatePlayerBattlePowerGroup(List<int> minBattlePowerValues, List<int> battlePowerSteps)
    {
        int battlePower = Math.Max(Player.Base.MaxBattlePower, GetCurrentPlayerBattlePower());
        return (short)Math.Min(BattlePowerGroups.Find(battlePower, minBattlePowerValues, battlePowerSteps), short.MaxValue);
    }

    public short CalculatePlayerMathcmakingGroup()
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return CalculatePlayerBattlePowerGroup(
            settings.ArenaBattlesMatchmakingGroupsMinBattlePowerValues, settings.ArenaBattlesMatchmakingGroupsBattlePowerSteps);
    }

    public short CalculatePlayerDuelistGroup()
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return CalculatePlayerBattlePowerGroup(settings.DuelistsGroupsMinBattlePowerValues, settings.DuelistsGroupsBattlePowerSteps);
    }

    /// <summary>Asks the lobby for an opponent; in the arena only after the first battles, which are against made-up ones.</summary>
    public async Task<SearchBattleResult> SearchRemoteArenaBattleAsync(
        bool firstTime, BattleType battleType, bool checkBattlesCount, bool blockInput)
    {
        bool isBeginner = Player.Progress.ArenaBattles < StaticData.S.Settings.FakeBotBattlesCount;
        if (!HasLobby || (battleType != BattleType.GladiatorArena && checkBattlesCount && isBeginner))
            return default;
        return await OrNothingAsync(SearchAsync, new SearchBattleResult(isFatalError: true, battleData: null));

        async Task<SearchBattleResult> SearchAsync()
        {
            var reply = await AskLobbyAsync<ArenaMatchmakingDataRes>(
                MakeArenaRequest<ArenaMatchmakingDataReq>(), blockInput ? OperationType.BlockInputSilently : OperationType.Background);
            SystemData.MatchmakingNextVariantIndex = reply.NextVariantIndex;
            var opponent = reply.BattleData == null ? null : new FullPlayerEntityBattleData { BaseBattleData = reply.BattleData };
            return new SearchBattleResult(false, opponent?.ToBattleDesc(battleType));
        }
    }

    /// <summary>Asks the lobby for a duelist.</summary>
    public async Task<DuelistBattleData?> SearchRemoteDuelistBattleDataAsync() => HasLobby
        ? (await OrNothingAsync(
            () => AskForDuelistAsync<DuelistDataRes>(MakeDuelistRequest<DuelistDataReq>(), OperationType.Background)))?.BattleData
        : null;

    /// <summary>How the lobby chooses an opponent for the arena; -1 stands for what a real search would ask for.</summary>
    public async Task<ArenaMatchmakingBattleDataDebugReportRes?> GetBattleDataDebugReportAsync(
        short playersGroupIndexOverride, short variantIndexOverride) => HasLobby
        ? await OrNothingAsync(async () =>
        {
            var reply = await AskLobbyAsync<ArenaMatchmakingBattleDataDebugReportRes>(
                MakeArenaRequest<ArenaMatchmakingBattleDataDebugReportReq>(playersGroupIndexOverride, variantIndexOverride),
                OperationType.BlockInputLoading);
            SystemData.MatchmakingNextVariantIndex = reply.NextVariantIndex;
            return reply;
        })
        : null;

    /// <summary>How the lobby chooses a duelist; -1 stands for what a real search would ask for.</summary>
    public async Task<DuelistBattleDataDebugReportRes?> GetDuelistBattleDataDebugReportAsync(
        short playersGroupIndexOverride, short variantIndexOverride) => HasLobby
        ? await OrNothingAsync(() => AskForDuelistAsync<DuelistBattleDataDebugReportRes>(
            MakeDuelistRequest<DuelistBattleDataDebugReportReq>(playersGroupIndexOverride, variantIndexOverride),
            OperationType.BlockInputLoading))
        : null;

    public async Task<BattleArenaDebugData?> GetMathcmakingDebugDataAsync(short playersGroupIndex) => HasLobby
        ? await OrNothingAsync(async () => (await AskLobbyAsync<ArenaMatchmakingDebugDataRes>(
            new ArenaMatchmakingDebugDataReq { PlayersGroupIndex = playersGroupIndex }, OperationType.BlockInputLoading)).DebugData)
        : null;

    public async Task<DuelistPlayerGroupsDebugData?> GetDuelistsDebugDataAsync(short playersGroupIndex) => HasLobby
        ? await OrNothingAsync(async () => (await AskLobbyAsync<DuelistsDebugDataRes>(
            new DuelistsDebugDataReq { PlayersGroupIndex = playersGroupIndex }, OperationType.BlockInputLoading)).DebugData)
        : null;

    private T MakeArenaRequest<T>(short group = -1, short variant = -1)
        where T : ArenaMatchmakingDataReq, new() => new()
        {
            PlayersGroupIndex = group == -1 ? CalculatePlayerMathcmakingGroup() : group,
            VariantIndex = variant == -1 ? SystemData.MatchmakingNextVariantIndex : variant,
        };

    private T MakeDuelistRequest<T>(short group = -1, short variant = -1)
        where T : DuelistDataReq, new() => new()
        {
            PlayersGroupIndex = group == -1 ? CalculatePlayerDuelistGroup() : group,
            VariantIndex = variant == -1 ? SystemData.DuelsNextVariantIndex : variant,
            FallbackPlayersGroupIndex = CalculatePlayerMathcmakingGroup(),
            FallbackVariantIndex = SystemData.MatchmakingNextVariantIndex,
        };

    /// <summary>The next search goes on where this one came from.</summary>
    private async Task<T> AskForDuelistAsync<T>(DuelistDataReq request, OperationType opType)
        where T : DuelistDataRes
    {
        var reply = await AskLobbyAsync<T>(request, opType);
        if (reply.IsUsingFallback)
            SystemData.MatchmakingNextVariantIndex = reply.NextVariantIndex;
        else
            SystemData.DuelsNextVariantIndex = reply.NextVariantIndex;
        return reply;
    }

    private static int GetBattlePower(CollectedCreatureInfo creature, CreatureData data) => data.GetBattlePower(
        creature.Level,
        creature.Stars,
        creature.GetAbilityLevel(CreatureAbilityType.Basic),
        creature.GetAbilityLevel(CreatureAbilityType.Additional),
        creature.GetAbilityLevel(CreatureAbilityType.Ultimate));

    /// <param name="isFatalError">The request failed; otherwise there may simply be no opponent.</param>
    /// <param name="battleData">The opponent found.</param>
    public readonly struct SearchBattleResult(bool isFatalError, BattleDesc? battleData)
    {
        public bool isFatalError { get; } = isFatalError;

        public BattleDesc? battleData { get; } = battleData;
    }
}
