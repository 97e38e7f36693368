using LibCore.Json;
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>What an ability does to its targets; each kind is a class of its own.</summary>
[JsonConverter(typeof(JsonDynamicConverter<AbilityEffectData, CreatureAbilityResolver>))]
public abstract class AbilityEffectData : Record, IAbstractSerializable
{
    [JsonIgnore]
    public abstract AbilityParamsType ParamsClass { get; }

    /// <summary>The effect falls on the ability's user instead of its targets.</summary>
    public bool SelfEffect { get; set; }

    public string EffectText { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        SelfEffect = f.Bool(SelfEffect);
        EffectText = f.Text(EffectText);
    }
}
