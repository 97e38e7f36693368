/*
 * Holds one creature ability: its costs, its targeting and the effects it applies. Fields hands
 * each stored property to the FieldStream and keeps what comes back, while the ignored and
 * computed members stay out of that pass. The computed ones read Targets and Effects afresh on
 * each call, so they follow later changes. GetClassName serves CreatureAbilityResolver, which
 * finds effect classes by short name.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class CreatureAbilityData : Record
{
    public const float ABILITY_3_TARGETS_RADIUS = 40;

    /// <summary>Set by the species that owns the ability.</summary>
    [JsonIgnore]
    public CreatureAbilityType Type { get; set; }

    public float CooldownSec { get; set; }

    public int EnergyCost { get; set; }

    public int EnergyAdd { get; set; }

    public int BaseLevel { get; set; }

    /// <summary>What the ability adds to its owner's battle power at its highest level.</summary>
    public int MaxBattlePowerIncreasePercent { get; set; }

    public UpgradePriceList? UpgradePrices { get; set; }

    public BattleRoleTargetType Targets { get; set; }

    public BattleTargetsRangeType TargetsRange { get; set; }

    /// <summary>
    /// FindFault accepts None only when Targets is Self, since such an ability needs no side.
    /// </summary>
    public BattleSideType TargetSide { get; set; }

    public int TargetCount { get; set; }

    /// <summary>How often one use picks its targets, spread over <see cref="AllIterationsTimeSec"/>.</summary>
    public int TargetSelectIterationsCount { get; set; }

    public float AllIterationsTimeSec { get; set; }

    public AbilityEffectData[] Effects { get; set; } = [];

    /// <summary>
    /// JSON may set this, but Fields skips it, so an ability filled through Fields alone keeps 100.
    /// </summary>
    [BinIgnore]
    public int TargetSideEfficiency { get; set; } = 100;

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    [JsonIgnore]
    public bool IsInstantActivate => Targets == BattleRoleTargetType.Self;

    /// <summary>
    /// Joins the flags of the effects: a heal, 4, with a stun, 2, gives 6, and no effects give
    /// None.
    /// </summary>
    [JsonIgnore]
    public AbilityParamsType EffectsParams => Effects.GetParams();

    /// <summary>
    /// "Heal" becomes "RuvAzor.Data.Items.HealEffectData", so an effect class must keep this
    /// namespace and suffix to be found by its short name.
    /// </summary>
    public static string GetClassName(string typeName) => $"RuvAzor.Data.Items.{typeName}EffectData";

    protected override void Fields(FieldStream f)
    {
        // No names are passed, only values, so the order of these calls is the layout. JSON
        // ignores Type, yet it is stored here and must be set beforehand.
        Type = f.Enum(Type);
        CooldownSec = f.Float32(CooldownSec);
        EnergyCost = f.Int32(EnergyCost);
        EnergyAdd = f.Int32(EnergyAdd);
        BaseLevel = f.Int32(BaseLevel);
        MaxBattlePowerIncreasePercent = f.Int32(MaxBattlePowerIncreasePercent);
        UpgradePrices = f.Record(UpgradePrices);
        Targets = f.Enum(Targets);
        TargetsRange = f.Enum(TargetsRange);
        TargetSide = f.Enum(TargetSide);
        TargetCount = f.Int32(TargetCount);
        TargetSelectIterationsCount = f.Int32(TargetSelectIterationsCount);
        AllIterationsTimeSec = f.Float32(AllIterationsTimeSec);
        // The elements differ in class, hence AbstractArray. Null becomes an empty array because
        // GetParams cannot enumerate null.
        Effects = f.AbstractArray(Effects) ?? [];
    }
}
