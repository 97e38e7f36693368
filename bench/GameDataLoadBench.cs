/*
 * Measures how long FastSerializer takes to read one large document of static data, and how much
 * memory that allocates. Write runs once beforehand, builds the data with CreateData and keeps its
 * bytes in document; Load then reads those same bytes at each call. The Create methods fill the
 * tables with made-up entries, whose counts and array lengths decide how much there is to read.
 */
using BenchmarkDotNet.Attributes;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Data.Items;
using RuvAzor.Data.Quests;
using RuvAzor.Data.Shop;

namespace Bench;

/// <summary>The game reads all of its static data in one go while it starts.</summary>
[MemoryDiagnoser]
public class GameDataLoadBench
{
    private byte[] document = [];

    [GlobalSetup]
    public void Write()
    {
        // Comes before the serializer's first use, and here stays outside the measured time.
        FastSerializer.Init(force: false);
        document = FastSerializer.SerializeStatic(CreateData());
        // The slashes make this look like the comment lines in BenchmarkDotNet's own output. The
        // division drops the rest, so 2047 bytes show as 1 kB.
        Console.WriteLine($"// {document.Length / 1024} kB");
    }

    [Benchmark]
    public FullClientData Load()
    {
        var data = FastSerializer.DeserializeStatic<FullClientData>(document)!;
        // Runs after each load and is measured with it. Returning the data keeps the work from
        // being optimized away.
        GameDataBindable.Reset();
        return data;
    }

    private static FullClientData CreateData() => new()
    {
        Creatures = Table(100, CreateCreature),
        CreatureLevels = [.. Enumerable.Range(1, 100).Select(_ => new CreatureLevelData { Common = new(), Rare = new(), Epic = new(), Legendary = new() })],
        PlayerLevels = [.. Enumerable.Range(1, 100).Select(i => new PlayerLevelData { DataId = i, Rewards = CreateRewards() })],
        Chests = Table(50, i => new ChestData { DataId = i, Rarity = ChestRarityType.Rare, Rewards = CreateRewards() }),
        MapGroups = Table(200, CreateMapGroup),
        Resources = Enumerable.Range(1, 200).ToDictionary(i => new ResourceType($"Resource{i}"), i => new ResourceData { MaxAmount = i }),
        Campaigns = Table(30, CreateCampaign),
        ShopItems = Table<ShopItemData>(300, i => new SingleItemData { DataId = i, Category = ShopCategoryType.Chests }),
        Quests = [.. Enumerable.Range(1, 300).Select(i => new QuestItemData { DataId = i, QuestData = new WalkXMetersData(), Rewards = CreateRewards() })],
        Rewards = Table(200, i => new RewardPresetData { DataId = i, Rewards = CreateRewards().ItemsList }),
    };

    /// <summary>
    /// Keys run from 1 to count and create gets the same number, which is how an entry's DataId
    /// comes to equal its key.
    /// </summary>
    private static Dictionary<long, T> Table<T>(int count, Func<int, T> create) =>
        Enumerable.Range(1, count).ToDictionary(i => (long)i, create);

    /// <summary>
    /// Each stat has 100 entries, as many as there are CreatureLevels. BattlePower has 100 arrays
    /// of 8, which makes 80,000 numbers for the 100 creatures.
    /// </summary>
    private static CreatureData CreateCreature(int id) => new()
    {
        DataId = id,
        Rarity = CreatureRarityType.Common,
        BattleRole = BattleRole.Melee,
        CreatureType = Enum.GetValues<CreatureType>()[0],
        ViewPrefabName = $"Creature_{id}",
        Health = new int[100],
        Damage = new int[100],
        Resist = new int[100],
        Critical = new int[100],
        Armor = new int[100],
        BattlePower = [.. Enumerable.Range(0, 100).Select(_ => new CreatureDataBattlePower { StarsBattlePower = new int[8] })],
        RewardsForCrawl = CreateRewards(),
        RewardsForBattle = new RewardDataList(id),
        BasicAbility = CreateAbility(),
        AdditionalAbility = CreateAbility(),
        UltimateAbility = CreateAbility(),
    };

    /// <summary>
    /// The two effects are of different classes, so the list has to keep the class of each. Three
    /// abilities for each of 100 creatures make 600 effects.
    /// </summary>
    private static CreatureAbilityData CreateAbility() => new()
    {
        Type = CreatureAbilityType.Basic,
        UpgradePrices = new UpgradePriceList(1),
        Targets = BattleRoleTargetType.Melee,
        Effects =
        [
            new AttackEffectData { DamageType = DamageType.Physical, EffectValues = new float[100] },
            new BuffEffectData { EffectType = EffectType.AddCrit, EffectValues = new float[100], EffectTime = new float[100] },
        ],
    };

    /// <summary>
    /// With 30 items each, the 200 groups hold 6,000.
    /// </summary>
    private static MapGroupData CreateMapGroup(int id) => new()
    {
        DataId = id,
        Type = GroupContentType.Creatures,
        GenerationType = GroupGenerationType.Local,
        Visibility = GroupVisibilityType.Visible,
        ActivePeriodData = [new(), new(), new()],
        Items = new([.. Enumerable.Range(1, 30).Select(i => new RandomItemData { DataRef = i, Weight = i })]),
    };

    private static CampaignData CreateCampaign(int id) => new()
    {
        DataId = id,
        Missions = [.. Enumerable.Range(1, 20).Select(i => new BattleMissionData { DataId = i, EnemyTeam = [new(), new(), new()] })],
    };

    /// <summary>
    /// Makes new objects at each call, so no two entries share a reward. The tables call it 750
    /// times, for 2,250 rewards.
    /// </summary>
    private static RewardDataList CreateRewards() => new(
    [
        new RewardData { Type = RewardType.Exp, Count = new Range(1, 5) },
        new RewardData { Type = RewardType.SoftCurrency, Count = new Range(10, 50), Probability = 50 },
        new RewardData { Type = RewardType.Chest, DataRef = 3, Probability = 5 },
    ]);
}
