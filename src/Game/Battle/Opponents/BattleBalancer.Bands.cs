using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <content>Opponents of any species, whose power follows the player's successes.</content>
public sealed partial class BattleBalancer
{
    private const int MostAttempts = 10;
    private const int LevelSpan = 5;
    private const int HighestEnemyLevel = 20;

    /// <summary>None when somebody in the team finds no opponent.</summary>
    public BattleDesc? GenerateBattleDesc(BattleInputData data)
    {
        var band = Rules.GetBattlePowerK(data.NumBattles, data.WinRatingRatio);
        var enemies = new List<BattleCreatureDesc>(TeamSize);
        foreach (var model in data.PlayerCreatures.Take(TeamSize))
        {
            if (FindEnemy(data, model, band, enemies) is not { } enemy)
            {
                Log.LogError($"BattleBalancer >>> Cannot find enemy creature for player creature {model.DataRef}");
                return null;
            }

            enemies.Add(enemy);
        }

        enemies.Shuffle(Luck);
        return new BattleDesc
        {
            BattleType = BattleType.Arena,
            PlayerLevel = data.PlayerLevel,
            PlayerName = data.Nickname,
            PlayerCharacterId = ClientProfile.S.Base.CharacterDataRef ?? 0,
            PlayerCreatures = data.PlayerCreatures,
            PlayerBattlePower = data.PlayerCreatures.Sum(x => x.CurrentBattlePower),
            EnemyName = DrawName(),
            EnemyLevel = DrawEnemyLevel(data.PlayerLevel),
            EnemyCharacterId = StaticData.S.CharactersIds.RandomItem(Luck),
            EnemyCreatures = [.. enemies],
            EnemyBattlePower = enemies.Sum(x => x.CurrentBattlePower),
        };
    }

    private static List<BattleCreatureDesc> GenerateAvailableCreatures(IEnumerable<CreatureData> all, int level, List<BattleCreatureDesc> taken)
    {
        int highest = Math.Min(StaticData.S.Settings.MaxCreatureLevel, level + LevelSpan);
        return
        [
            .. from species in all
               where !taken.Exists(x => x.DataRef == species.DataId)
               let lowest = Math.Max(species.BaseLevel, level - LevelSpan)
               from own in Enumerable.Range(lowest, Math.Max(0, highest - lowest + 1))
               select Describe(species, own),
        ];
    }

    private int DrawEnemyLevel(int playerLevel)
    {
        var range = StaticData.S.Settings.BattleBalancer.LevelRanges.LastOrDefault(x => x.FromPlayerLevel <= playerLevel);
        int high = Math.Clamp(playerLevel + (range?.EnemyLevelRandom.GetRandom(Luck) ?? 0), 1, HighestEnemyLevel);
        return new Range(Math.Max(1, high - LevelSpan), high).GetRandom(Luck);
    }

    /// <summary>Is content with more and more until somebody fits.</summary>
    private BattleCreatureDesc? FindEnemy(BattleInputData data, BattleCreatureDesc model, RangeF band, List<BattleCreatureDesc> taken)
    {
        float low = Math.Min(band.min, band.max) * model.CurrentBattlePower, high = Math.Max(band.min, band.max) * model.CurrentBattlePower;
        var candidates = GenerateAvailableCreatures(data.AllCreatures, model.Level, taken);
        candidates.Shuffle(Luck);
        for (int i = 0; i < MostAttempts; i++)
        {
            if (candidates.Find(x => x.CurrentBattlePower >= low && x.CurrentBattlePower <= high) is { } found)
                return found;
            var (wider, higher) = (low * 0.75f, high * 1.25f);
            Log.LogWarning(FormattableString.Invariant($"BattleBalancer >>> Extending battle range [{low}, {high}]->[{wider}, {higher}]"));
            (low, high) = (wider, higher);
        }

        return null;
    }

    /// <summary>Whom an opponent is made for.</summary>
    /// <param name="NumBattles">How many battles in the arena the player has fought.</param>
    /// <param name="WinRatingRatio">The share of them that he won, 0 to 1.</param>
    /// <param name="AllCreatures">Who may come.</param>
    public sealed record BattleInputData(
        string Nickname, int PlayerLevel, int NumBattles, float WinRatingRatio, BattleCreatureDesc[] PlayerCreatures, IEnumerable<CreatureData> AllCreatures);
}
