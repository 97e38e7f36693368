/*
 * Builds the teams that defend bosses and mine shafts, and measures the player's creatures that
 * they are matched against. The public UpdateBossTeam and UpdateMineShaftTeam create a
 * PlayerContext, call the private overload and save the map only when it returns true. The
 * overloads leave a team alone that already has members. A boss team is scaled to the summed power
 * of the player's top creatures, a mine shaft defender to a single one of them; both get their
 * values from GenerateEnemyData, which runs an EnemyTraining.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public void GetPlayerCollectionTopCreaturesData(out List<PlayerCreatureData> topCreaturesData, int limit) =>
        topCreaturesData = FindTopCreatures(limit);

    public GeneratedEnemyData GenerateEnemyData(
        long creatureDataRef, bool isLeader, float scale, int desiredBattlePower, bool allowStars, out int battlePower)
    {
        // The species must be known, which the team builders check beforehand. Without allowStars
        // the cap is 0, so no stars are added to the species' base stars.
        var training = new EnemyTraining(
            StaticData.S.Creatures[creatureDataRef], desiredBattlePower, allowStars ? StaticData.S.Settings.MaxCreatureStars : 0);
        training.Run();
        battlePower = training.BattlePower;
        return new GeneratedEnemyData
        {
            DataRef = creatureDataRef,
            IsLeader = isLeader,
            Scale = scale,
            Level = training.Level,
            Stars = training.Stars,
            AdditionalAbilityLevel = training.AdditionalAbilityLevel,
            UltimateAbilityLevel = training.UltimateAbilityLevel,
        };
    }

    public void UpdateBossTeam(MapBossInfo info)
    {
        if (UpdateBossTeam(info, new PlayerContext()))
            SaveAndSendMapChanges();
    }

    public void UpdateMineShaftTeam(MapMineShaftInfo info)
    {
        if (UpdateMineShaftTeam(info, new PlayerContext()))
            SaveAndSendMapChanges();
    }

    /// <summary>Among equally strong creatures the one collected first comes first.</summary>
    internal static List<PlayerCreatureData> FindTopCreatures(int limit) =>
    [
        .. ServerProfile.S.Collection.Creatures
            .Where(x => x.CollectionState == CreatureCollectionState.Collected && StaticData.S.Creatures.ContainsKey(x.DataRef))
            .Select(x => new PlayerCreatureData(x.DataRef, GetBattlePower(x)))
            .OrderByDescending(x => x.BattlePower)
            .Take(limit),
    ];

    /// <summary>
    /// Looks the species up without a check, so FindTopCreatures has to filter out unknown ones
    /// before it calls this.
    /// </summary>
    private static int GetBattlePower(CollectedCreatureInfo creature) => StaticData.S.Creatures[creature.DataRef].GetBattlePower(
        creature.Level,
        creature.Stars,
        creature.GetAbilityLevel(CreatureAbilityType.Basic),
        creature.GetAbilityLevel(CreatureAbilityType.Additional),
        creature.GetAbilityLevel(CreatureAbilityType.Ultimate));

    private static int CalculatePlayerCollectionBattlePower(out List<PlayerCreatureData> creaturesData)
    {
        var player = new PlayerContext();
        creaturesData = player.TopPlayerCreatures;
        return player.PlayerMaxBattlePower;
    }

    /// <summary>Half again as strong as each of the others, the leader comes first. Species that the game doesn't know stay away.</summary>
    private GeneratedEnemyData[]? GenerateEnemyTeamData(IBattleDataSource battleMissionData, int playerMaxBattlePower, out int leaderLevel)
    {
        leaderLevel = 0;
        // Unknown species go first, so that the leader's index and the team's size refer to those
        // that really fight.
        var team = Array.FindAll(battleMissionData.EnemyTeam, x => StaticData.S.Creatures.ContainsKey(x.DataRef));
        if (team.Length == 0)
            return null;

        // FindIndex gives -1 when nobody is marked as leader; Max turns that into the first
        // member.
        int leader = Math.Max(0, Array.FindIndex(team, x => x.IsLeader));
        float total = playerMaxBattlePower + (playerMaxBattlePower * battleMissionData.DeltaBattlePowerPercent / 100);
        var result = new GeneratedEnemyData[team.Length];
        // The leader is made before the others because their share depends on the power it really
        // reached. For a total of 3500 it aims at 3500 * 1.5 / 3.5 = 1500, and each of the others
        // at (3500 - 1500) / 2 = 1000. If training leaves the leader at 1400, the others aim at
        // 1050. A lone member takes the whole total.
        result[leader] = Generate(team[leader], team.Length < 2 ? (int)total : MathEx.RoundToInt(total * 1.5f / 3.5f), out int leaderPower);
        leaderLevel = result[leader].Level;
        for (int i = 0; i < team.Length; i++)
        {
            if (i != leader)
                result[i] = Generate(team[i], (MathEx.RoundToInt(total) - leaderPower) / 2, out _);
        }

        return result;

        GeneratedEnemyData Generate(BattleMissionCreatureData enemy, int desiredBattlePower, out int battlePower) =>
            GenerateEnemyData(enemy.DataRef, enemy.IsLeader, enemy.Scale, desiredBattlePower, allowStars: true, out battlePower);
    }

    /// <summary>One defender for each of the player's best creatures, of its kind and about as strong.</summary>
    private GeneratedEnemyData[] GenerateMineShaftEnemyTeamData(
        MineShaftData mineShaftData, List<PlayerCreatureData> playerTopCreaturesDataList, out int leaderLevel)
    {
        leaderLevel = 0;
        var system = Server.S.SystemData;
        var used = new List<long>(PlayerContext.TopCreatures);
        var defenders = new GeneratedEnemyData[playerTopCreaturesDataList.Count];
        for (int i = 0; i < defenders.Length; i++)
        {
            var creature = playerTopCreaturesDataList[i];
            float percent = mineShaftData.DeltaBattlePowerPercentRange.GetRandom(rnd);
            // The range's percentage is relative to this one creature: 1000 with -10 percent gives
            // 900.
            int power = creature.BattlePower + MathEx.RoundToInt(percent / 100 * creature.BattlePower);
            long species = system.GetMineShaftBattleRandomSuitableCreatureId(rnd, creature.DataRef, used);
            // When the suggested species is not in the static data, the defender is of the same
            // species as the player's creature, which is known because FindTopCreatures lets only
            // known ones through.
            if (!StaticData.S.Creatures.ContainsKey(species))
                species = creature.DataRef;
            // The list goes into the next pick, so the species chosen so far have to be in it by
            // then.
            used.Add(species);
            defenders[i] = GenerateEnemyData(
                species, isLeader: false, scale: 1, power, system.CanUseStarsInMineShaftBattleDataGeneration(), out _);
            // The team's level is the highest found among its defenders, counting both the trained
            // level and the level that the species needs.
            leaderLevel = Math.Max(leaderLevel, Math.Max(defenders[i].Level, StaticData.S.Creatures[species].NeedLevel));
        }

        // Until here defender i belongs to the player's creature i, strongest first; shuffling
        // breaks up that order.
        defenders.Shuffle(rnd);
        return defenders;
    }

    /// <summary>
    /// Returns whether the map changed and leaves saving to the caller, so one PlayerContext and
    /// one save can serve several bosses.
    /// </summary>
    private bool UpdateBossTeam(MapBossInfo info, PlayerContext ctx)
    {
        if (info.BossTeamGeneratedData.NotEmpty())
            return false;
        if (!StaticData.S.Bosses.TryGetValue(info.DataRef, out var data))
            return Refuse<bool>($"Boss team generation failed - boss data not found by id {info.DataRef}");
        // When all species of the boss are unknown, the team becomes empty and the level 0, and
        // this still counts as a change.
        info.BossTeamGeneratedData = GenerateEnemyTeamData(data, ctx.PlayerMaxBattlePower, out int level) ?? [];
        info.BossLevel = level;
        return true;
    }

    private bool UpdateMineShaftTeam(MapMineShaftInfo info, PlayerContext ctx)
    {
        // The id is given before the checks below, so a shaft gets one even when it needs no
        // defenders. FindMineShaft searches by it.
        if (string.IsNullOrEmpty(info.GeneratedMineShaftUID))
            info.GeneratedMineShaftUID = Guid.NewGuid().ToString();
        // Defenders need a full set of top creatures to be modelled on. With only two of three
        // collected the shaft stays without a team, and a later call can try again.
        if (info.State != MineShaftStates.Protected
            || info.DefendersTeamGeneratedData.NotEmpty()
            || ctx.TopPlayerCreatures.Count < PlayerContext.TopCreatures)
        {
            return false;
        }

        if (!StaticData.S.MineShafts.TryGetValue(info.DataRef, out var data))
            return Refuse<bool>($"Mine shaft defenders team generation failed - mine shaft data not found by id {info.DataRef}");
        info.DefendersTeamGeneratedData = GenerateMineShaftEnemyTeamData(data, ctx.TopPlayerCreatures, out int level);
        info.DefendersTeamLevel = level;
        return true;
    }

    /// <summary>
    /// Gives null when no quad on the map has a shaft with this id.
    /// </summary>
    private static MapItemDesc? FindMineShaft(string uid) =>
        ServerMap.S.AllQuads.SelectMany(x => x.Dynamic.MineShafts).FirstOrDefault(x => x.GeneratedMineShaftUID == uid)?.ToDesc();
}
