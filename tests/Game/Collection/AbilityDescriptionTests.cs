using OrvikClient.Collection;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Items;
using RuvAzor.Host;
using static OrvikClient.Collection.AbilityDescription;

namespace GameTests.Collection;

public class AbilityDescriptionTests
{
    private static readonly Color Green = new(0, 1, 0);

    [Fact]
    public void Descriptions_tell_the_creature_s_own_numbers_and_what_the_next_level_adds() => TestClient.Run(client =>
    {
        var species = StaticData.S.Creatures.Values.First();
        int damage = species.Damage[0];
        var ability = new CreatureAbilityData
        {
            CooldownSec = 2.5f,
            Effects =
            [
                new HealEffectData { HealMult = 1, EffectValues = [0, 0.5f] },
                new DOTEffectData { DamageMult = 2, NumTicks = 3 },
                new AttackEffectData { DamageMult = 1, EffectType = EffectType.AddDamage, EffectValues = [0, 12] },
                new BuffEffectData { EffectValues = [5.5f, 6.5f, 7.8f] },
            ],
        };
        (string Text, int Level, GainStyle Gains, string Expected)[] cases =
        [
            ("every $(COOLDOWNSEC) s", 1, GainStyle.Added, "every 2.5 s"),
            ("$(attack/damage)", 1, GainStyle.None, $"{damage}"),
            ("$(attack/damage)!", 1, GainStyle.Added, $"{damage} <color=#00ff00>(+12)</color>!"),
            (@"$(Attack\TotalDamage)", 0, GainStyle.Next, $"<color=#00ff00>{damage + 12}</color>"),
            ("$(dot/damage) $(dot/numticks)", 1, GainStyle.Added, $"{damage * 2} 3"),
            ("$(heal/value/more)", 1, GainStyle.Added, $"{damage}"),
            ("$(buff/effectvalues)", 2, GainStyle.Next, "6.5"),
            ("$(buff/effectvalues)", 1, GainStyle.Next, "5.5"),
            ("$(buff[0]/effectvalues)", 9, GainStyle.Added, "7.8"),
            ("a $(heal[1]/value) b", 1, GainStyle.None, "a ?heal[1]/value? b"),
        ];
        foreach (var (text, level, gains, expected) in cases)
        {
            ability.LocDescription = text;
            var model = new BattleCreatureInfoModel(new BattleCreatureDesc { DataRef = species.DataId, Level = 1 });
            Assert.Equal(expected, new AbilityDescription(model, ability, level).Write(gains, Green), ignoreCase: true);
        }

        client.Server.Game.Log.ExpectError("ParseDescription: item with path is not found: heal[1]/value");
    });
}
