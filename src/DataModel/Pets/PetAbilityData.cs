/*
 * Describes a pet's battle ability as a record: Fields passes the stored values through the
 * stream, while two properties are worked out from them and kept out of JSON.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What a pet does in battle.</summary>
public class PetAbilityData : Record
{
    public RangeF CooldownSec { get; set; }

    public BattleRoleTargetType Targets { get; set; }

    public BattleTargetsRangeType TargetsRange { get; set; }

    public BattleSideType TargetSide { get; set; }

    public AbilityEffectData[] Effects { get; set; } = [];

    /// <summary>
    /// Follows from Targets, so it is not in Fields: an ability aimed at Self counts as instant.
    /// </summary>
    [JsonIgnore]
    public bool IsInstantActivate => Targets == BattleRoleTargetType.Self;

    [JsonIgnore]
    public AbilityParamsType EffectsParams => Effects.GetParams();

    /// <summary>The class of an effect that is known by its short name.</summary>
    public static string GetClassName(string typeName) => CreatureAbilityData.GetClassName(typeName);

    protected override void Fields(FieldStream f)
    {
        // Each call hands in the current value and stores the one returned; keep the order, as no
        // field names are passed.
        CooldownSec = f.RangeF(CooldownSec);
        Targets = f.Enum(Targets);
        TargetsRange = f.Enum(TargetsRange);
        TargetSide = f.Enum(TargetSide);
        // A null array becomes empty, so EffectsParams has an array to work on.
        Effects = f.AbstractArray(Effects) ?? [];
    }
}
