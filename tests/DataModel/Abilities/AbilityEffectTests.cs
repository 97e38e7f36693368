/*
 * Checks ability effects in both formats. In binary an effect is identified by a type id and its
 * base class fields come first; in JSON the "Effect" property selects the class. The constructor
 * prepares FastSerializer before each test, though only the binary test uses it.
 */
using LibCore.Serialization;
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace DataModelTests.Abilities;

public class AbilityEffectTests
{
    public AbilityEffectTests() => FastSerializer.Init(false);

    [Fact]
    public void An_effect_is_written_from_its_oldest_base_on()
    {
        AbilityEffectData effect = new DOTEffectData
        {
            SelfEffect = true,
            EffectText = "A",
            EffectValues = [1],
            DamageType = DamageType.Magic,
            DamageMult = 1,
            NumTicks = 3,
            InstantDamage = true,
        };
        // The first line holds the version, presence flag, type id and base fields: 01 for
        // SelfEffect, 41 for the letter A, and EffectValues as a count of 1 followed by 1.0
        // (0000803F). The second line holds the fields of the derived classes, ending with
        // NumTicks 3 and InstantDamage. Moving a field between base and derived class would change
        // these bytes.
        Assert.Equal(
            "010001" + "70A6907DA2AAD848A4B27D10C050F3F8" + "01" + "0141" + "00" + "010000000000803F" + "00000000"
            + "02000000" + "0000803F" + "00" + "03000000" + "01",
            Convert.ToHexString(FastSerializer.SerializeAbstract(effect)));
    }

    [Fact]
    public void Json_names_the_kind_of_an_effect()
    {
        // The kind is trimmed before it is looked up, and "EffectData" is appended to form the
        // class name, so " Heal " selects HealEffectData.
        var ability = JsonConvert.DeserializeObject<CreatureAbilityData>(
            """{ "Targets": "Self", "Effects": [{ "Effect": " Heal ", "HealMult": 2 }, { "Effect": "DOT", "EffectType": "AddCrit" }] }""")!;
        Assert.Equal(2, Assert.IsType<HealEffectData>(ability.Effects[0]).HealMult);
        Assert.Equal(EffectType.AddCrit, Assert.IsType<DOTEffectData>(ability.Effects[1]).EffectType);
        // The ability joins the parameter flags of both its effects.
        Assert.Equal(AbilityParamsType.AbilityAttackParams | AbilityParamsType.AbilityHealParams, ability.EffectsParams);
        Assert.True(ability.IsInstantActivate);

        string json = JsonConvert.SerializeObject(ability.Effects[0]);
        Assert.Contains("\"Effect\":\"Heal\"", json, StringComparison.Ordinal);
        // ParamsClass must stay out of the written JSON.
        Assert.DoesNotContain(nameof(AbilityEffectData.ParamsClass), json, StringComparison.Ordinal);
    }

    /// <summary>
    /// The message shows the full class name built from "Sleep", which helps to trace a misspelt
    /// kind in the data.
    /// </summary>
    [Fact]
    public void An_unknown_kind_is_refused_by_name() =>
        Assert.Equal(
            "Unknown ability effect typeName 'RuvAzor.Data.Items.SleepEffectData'",
            Assert.Throws<InvalidOperationException>(
                () => JsonConvert.DeserializeObject<AbilityEffectData>("""{ "Effect": "Sleep" }""")).Message);
}
