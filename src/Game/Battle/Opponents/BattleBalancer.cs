using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>Makes up opponents who suit the player's own team.</summary>
public sealed partial class BattleBalancer
{
    private const int TeamSize = 3;

    /// <summary>How far the level that is told of an opponent strays from the player's.</summary>
    private const int LevelDelta = 2;

    private static readonly LogCat Log = new("Battle");

    private Random Luck => field ??= MainThread.Current.Luck.NewRandom();

    /// <summary>The player's half of an arena battle against somebody who has no team yet.</summary>
    public BattleDesc GenerateFakeBattleDescWithoutEnemiesData()
    {
        var battle = BattleDesc.OfPlayer(BattleType.Arena);
        battle.EnemyCharacterId = StaticData.S.CharactersIds.RandomItem(Luck);
        battle.EnemyName = DrawName();
        return battle;
    }

    /// <summary>Gives the battle one enemy for each of the player's creatures.</summary>
    /// <param name="parameters">Who may stand against whom in this kind of battle.</param>
    /// <param name="sequentialVictories">Each makes the enemies stronger.</param>
    public void GenerateEnemyTeam(BattleDesc battleDesc, CreaturesMappingParameters parameters, int sequentialVictories) => GenerateEnemyTeam(
        battleDesc,
        [.. (battleDesc.PlayerCreatures ?? []).Select(x => new PlayerCreatureData(x.DataRef, x.CurrentBattlePower))],
        parameters,
        sequentialVictories);

    /// <inheritdoc cref="GenerateEnemyTeam(BattleDesc, CreaturesMappingParameters, int)"/>
    /// <param name="playerCreatures">Whom the enemies are measured by, if not by the team.</param>
    public void GenerateEnemyTeam(
        BattleDesc battleDesc, List<PlayerCreatureData> playerCreatures, CreaturesMappingParameters parameters, int sequentialVictories)
    {
        var enemies = new List<BattleCreatureDesc>(TeamSize);
        var allowed = StaticData.S.FilteredCreaturesByArenaModifier(FindModifier(battleDesc.BattleType)).ToArray();
        foreach (var model in playerCreatures.Take(TeamSize))
        {
            float strength = parameters.GetConsecutiveVictoriesBattlePowerMultiplier(Luck, sequentialVictories);
            long species = parameters.GetRandomSuitableCreatureId(Luck, model.DataRef, [.. enemies.Select(x => x.DataRef)], allowed);
            var enemy = Client.S.Profile.GenerateEnemyData(
                species, isLeader: false, scale: 1, MathEx.RoundToInt(model.BattlePower * strength), parameters.CanUseStars(), out int power);
            enemies.Add(new BattleCreatureDesc
            {
                DataRef = species,
                CurrentBattlePower = power,
                Level = enemy.Level,
                Stars = enemy.Stars,
                AbilityLevel = [enemy.Level, enemy.AdditionalAbilityLevel, enemy.UltimateAbilityLevel],
            });
        }

        enemies.Shuffle(Luck);
        battleDesc.EnemyCreatures = [.. enemies];
        battleDesc.EnemyBattlePower = enemies.Sum(x => x.CurrentBattlePower);
        battleDesc.EnemyLevel = DrawLevel(battleDesc.BattleType, enemies.Select(x => x.Level).DefaultIfEmpty().Max());
    }

    private static BattleArenaModifierPresetData? FindModifier(BattleType type) =>
        type == BattleType.ChaosDungeon && StaticData.S.ChaosDungeonModes.TryGetValue(ClientProfile.S.Arena.ChaosDungeonModeId, out var mode)
            ? StaticData.S.BattleArenaModifierPresets.GetValueOrDefault(mode.ModifierPresetDataRef)
            : null;

    /// <summary>Near the player's, but never below the level at which such battles begin, nor below that of a creature.</summary>
    private int DrawLevel(BattleType type, int highest)
    {
        int level = ClientProfile.S.Progress.Level;
        if (highest > level)
            return highest;
        var settings = StaticData.S.Settings;
        int least = type.ToBattleArenaModeType() switch
        {
            BattleArenaModeType.ChaosDungeon => settings.MinLevelForChaosDungeonArenaMode,
            BattleArenaModeType.GladiatorArena => settings.MinLevelForGladiatorArenaMode,
            _ => settings.MinLevelForArenaMode,
        };
        return level + Luck.RandomRange(level - LevelDelta > least ? -LevelDelta : 0, LevelDelta);
    }

    private byte[]? DrawName() => DataProtection.Encrypt(GlobalSettings.S.BotNames?.RandomItem(Luck) ?? "Enemy");
}
