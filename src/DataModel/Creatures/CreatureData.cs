/*
 * Describes a species: its prefabs, stats by level, abilities, rewards and battle power table. The
 * JSON form doesn't hold the table, so CalculateValues builds it from the game settings and star
 * presets, and must run once the stats are in place. Each entry is worked out through
 * CreatureDataExtensions.GetStats and later read by GetBattlePower there. Fields stores the
 * finished table, so data read from the binary form has it ready.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A species of creatures.</summary>
public class CreatureData : Record, IGameDataItem, ICalculatedValuesHolder
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public bool CannotAddToCollection { get; set; }

    public CreatureRarityType Rarity { get; set; }

    public float HintAdditionalHeightOffset { get; set; }

    public string ViewPrefabName { get; set; } = "";

    public string CatchingPrefabName { get; set; } = "";

    public string TargetPrefabName { get; set; } = "";

    public string BattlePrefabName { get; set; } = "";

    public int BaseLevel { get; set; }

    public int BaseStars { get; set; }

    /// <summary>The player's level from which the species is offered.</summary>
    public int NeedLevel { get; set; }

    /// <summary>The highest level of the abilities.</summary>
    public int NumUpgrades { get; set; }

    public int EnergyCapacity { get; set; }

    /// <summary>The stats hold a value for each level, from level 1 on.</summary>
    public int[] Health { get; set; } = [];

    /// <summary>
    /// Read through GetStats like the other stat arrays: an empty one counts as 0, and levels past
    /// its end take the last value.
    /// </summary>
    public int[] Damage { get; set; } = [];

    public int[] Resist { get; set; } = [];

    public int[] Critical { get; set; } = [];

    public int[] Armor { get; set; } = [];

    /// <summary>
    /// Key into PresetsMap for the star bonuses; with an id that isn't there, stars add nothing.
    /// </summary>
    public long StarRatingPresetId { get; set; }

    public BattleRole BattleRole { get; set; }

    public CreatureType CreatureType { get; set; }

    public CreatureClassificationType[] CreatureClassifications { get; set; } = [];

    public CreatureElementalType[] CreatureElementals { get; set; } = [];

    public RewardDataList? RewardsForCrawl { get; set; }

    public RewardDataList? RewardsForLevelUp { get; set; }

    public RewardDataList? RewardsForBattle { get; set; }

    public RewardDataList? RewardsForExchange { get; set; }

    public RewardDataList? RewardsForExorcism { get; set; }

    public CreatureAbilityData? BasicAbility { get; set; }

    public CreatureAbilityData? AdditionalAbility { get; set; }

    public CreatureAbilityData? UltimateAbility { get; set; }

    public bool EnableX2Bonus { get; set; }

    /// <summary>A row for each level, from level 1 on.</summary>
    [JsonIgnore]
    public CreatureDataBattlePower[] BattlePower { get; set; } = [];

    /// <summary>How many more catches by hand each further level of automatic catching needs.</summary>
    public int[] AutoCatchingAmount { get; set; } = [];

    /// <summary>What the first catch gives. Only the authored form holds it.</summary>
    [BinIgnore]
    public RewardDataList? RewardsForFirstAdd { get; set; }

    /// <summary>
    /// Left out of both stored forms, so ToString shows an empty name until other code sets it.
    /// </summary>
    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    /// <summary>
    /// The same resource for every species.
    /// </summary>
    public ResourceType GetExorcismResourceType() => ResourceType.ExorcismAmulet;

    /// <summary>
    /// Builds what depends on the settings. Running it again makes BattlePower anew, which is
    /// needed after a change of stats, weights, presets or limits.
    /// </summary>
    public void CalculateValues(FullClientData data)
    {
        // The slot decides the type, whatever the ability held before; a missing ability is
        // skipped.
        BasicAbility?.Type = CreatureAbilityType.Basic;
        AdditionalAbility?.Type = CreatureAbilityType.Additional;
        UltimateAbility?.Type = CreatureAbilityType.Ultimate;
        // Below 1 means not given. With a BaseLevel of 5, a NeedLevel of 0 becomes 5, while 3
        // stays 3.
        if (NeedLevel < 1)
            NeedLevel = BaseLevel;

        // Row i belongs to level i + 1, which is why the loop passes i + 1 and GetBattlePower
        // looks up creatureLevel - 1.
        BattlePower = new CreatureDataBattlePower[data.Settings.MaxCreatureLevel];
        for (int i = 0; i < BattlePower.Length; i++)
            BattlePower[i] = new CreatureDataBattlePower { StarsBattlePower = CalculateBattlePower(data, i + 1) };
    }

    public override string ToString() => $"[#{DataId} '{LocName}']";

    /// <summary>
    /// The order of the calls is the layout. Arrays that come back null turn into empty ones, while
    /// rewards and abilities may stay null. RewardsForFirstAdd and the two localized texts are left
    /// out.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        CannotAddToCollection = f.Bool(CannotAddToCollection);
        Rarity = f.Enum(Rarity);
        HintAdditionalHeightOffset = f.Float32(HintAdditionalHeightOffset);
        ViewPrefabName = f.Text(ViewPrefabName);
        CatchingPrefabName = f.Text(CatchingPrefabName);
        TargetPrefabName = f.Text(TargetPrefabName);
        BattlePrefabName = f.Text(BattlePrefabName);
        BaseLevel = f.Int32(BaseLevel);
        BaseStars = f.Int32(BaseStars);
        NeedLevel = f.Int32(NeedLevel);
        NumUpgrades = f.Int32(NumUpgrades);
        EnergyCapacity = f.Int32(EnergyCapacity);
        Health = f.Int32s(Health) ?? [];
        Damage = f.Int32s(Damage) ?? [];
        Resist = f.Int32s(Resist) ?? [];
        Critical = f.Int32s(Critical) ?? [];
        Armor = f.Int32s(Armor) ?? [];
        StarRatingPresetId = f.Int64(StarRatingPresetId);
        BattleRole = f.Enum(BattleRole);
        CreatureType = f.Enum(CreatureType);
        CreatureClassifications = f.Enums(CreatureClassifications) ?? [];
        CreatureElementals = f.Enums(CreatureElementals) ?? [];
        RewardsForCrawl = f.Record(RewardsForCrawl);
        RewardsForLevelUp = f.Record(RewardsForLevelUp);
        RewardsForBattle = f.Record(RewardsForBattle);
        RewardsForExchange = f.Record(RewardsForExchange);
        RewardsForExorcism = f.Record(RewardsForExorcism);
        BasicAbility = f.Record(BasicAbility);
        AdditionalAbility = f.Record(AdditionalAbility);
        UltimateAbility = f.Record(UltimateAbility);
        EnableX2Bonus = f.Bool(EnableX2Bonus);
        BattlePower = f.Array(BattlePower) ?? [];
        AutoCatchingAmount = f.Int32s(AutoCatchingAmount) ?? [];
    }

    /// <summary>
    /// Weighs the five stats into one number for each star count at this level, without any ability
    /// bonus.
    /// </summary>
    private int[] CalculateBattlePower(FullClientData data, int level)
    {
        var weights = data.Settings.BattleBalancer;
        // One more than the top star count, because index 0 is for no star: a maximum of 5 gives
        // six entries, 0 to 5.
        int[] result = new int[data.Settings.MaxCreatureStars + 1];
        for (int stars = 0; stars < result.Length; stars++)
        {
            float power = weights.Health * Stat(CreatureStatsType.Health, stars);
            power += weights.Resist * Stat(CreatureStatsType.Resist, stars);
            power += weights.Armor * Stat(CreatureStatsType.Armor, stars);
            power += weights.Damage * Stat(CreatureStatsType.Damage, stars);
            power += weights.Critical * Stat(CreatureStatsType.Critical, stars);
            // Only the sum is rounded down, not each term: 0.5 * 101 and 1.5 * 11 add up to 67,
            // where separate rounding down would give 66.
            result[stars] = (int)MathF.Floor(power);
        }

        return result;

        int Stat(CreatureStatsType stat, int stars) =>
            this.GetStats(data.CreatureStarRatingPresetsSettings, stat, level, stars);
    }
}
