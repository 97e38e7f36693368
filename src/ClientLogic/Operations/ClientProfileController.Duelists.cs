using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>
/// A duelist on the map appears when the lobby has named a player for it. The team is made up, as strong as the player's own best
/// creatures.
/// </summary>
public sealed partial class ClientProfileController
{
    private readonly Random rnd = MainThread.Current.Luck.NewRandom();

    private long lastServerDuelistBattleDataRequestTime;

    private void StartSearchingDuelists(CancellationToken ct)
    {
        lastServerDuelistBattleDataRequestTime = 0;
        RunEverySecondAsync("UpdateQuadDulistsThread", () => UpdateQuadDuelistAsync(ct), ct).RunInParrallel(configureAwait: true);
    }

    /// <summary>One duelist at a time, and not too often; the one who wants revenge comes first.</summary>
    private async Task UpdateQuadDuelistAsync(CancellationToken ct)
    {
        long now = GameplayTime.UtcTicks;
        long period = StaticData.S.Settings.System.DuelistInfoRequestsIntervalSec * TimeSpan.TicksPerSecond;
        if (!HasLobby || Math.Abs(now - lastServerDuelistBattleDataRequestTime) < period || !SystemData.CanShowDuelists)
            return;

        if (EnemyAssaultManager.Data == null)
        {
            lastServerDuelistBattleDataRequestTime = now;
            if (await FindDuelistAsync() is { } avenger)
                EnemyAssaultManager.Data = avenger;
            await MainThread.Current.Delay(1000, ct);
        }

        if (localConnection.GetQuadDuelistWithoutBattleData() is not { } duelist)
            return;
        lastServerDuelistBattleDataRequestTime = now;
        if (await FindDuelistAsync() is { } opponent)
            localConnection.SetDuelistBattleData(duelist, opponent);
    }

    private async Task<FullDuelistBattleData?> FindDuelistAsync()
    {
        if (await SearchRemoteDuelistBattleDataAsync() is not { } player)
            return null;
        var team = GenerateDuelistEnemyTeam();
        int level = team.Max(x => x?.Level ?? 0);
        int playerLevel = Player.Progress.Level;
        return new FullDuelistBattleData
        {
            BaseBattleData = player,
            Level = Math.Abs(level - playerLevel) <= 2 ? level : playerLevel + rnd.RandomRange(-2, 2),
            Team_Data = ProfilePackedDataHelper.Serialize(team),
        };
    }

    /// <summary>Mirrors the player's best creatures by others of their kind, stronger with every duel won in a row.</summary>
    private CollectedCreatureInfo?[] GenerateDuelistEnemyTeam()
    {
        GetPlayerCollectionTopCreaturesData(out var models, TeamSize);
        var team = new CollectedCreatureInfo?[TeamSize];
        var used = new List<long>(TeamSize);
        foreach (var model in models)
        {
            float strength = SystemData.GetDuelConsecutiveVictoriesBattlePowerMultiplier(rnd, GetSequentialDuelVictories());
            long species = SystemData.GetDuelRandomSuitableCreatureId(rnd, model.DataRef, used);
            var enemy = GenerateEnemyData(
                species, false, 1, MathEx.RoundToInt(strength * model.BattlePower), SystemData.CanUseStarsInDuelDataGeneration(), out _);
            team[used.Count] = new CollectedCreatureInfo
            {
                DataRef = species,
                CollectionState = CreatureCollectionState.Collected,
                Level = enemy.Level,
                Stars = enemy.Stars,
                Abilities =
                [
                    new(CreatureAbilityType.Basic, enemy.Level),
                    new(CreatureAbilityType.Additional, enemy.AdditionalAbilityLevel),
                    new(CreatureAbilityType.Ultimate, enemy.UltimateAbilityLevel),
                ],
            };
            used.Add(species);
        }

        team.Shuffle(rnd);
        return team;
    }
}
