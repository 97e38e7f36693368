using System.Globalization;
using System.Text.RegularExpressions;
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>
/// The numbers in an ability's description are read from its effects: <c>$(buff[1]/effecttime)</c> is the time of the second buff.
/// </summary>
public sealed partial class AbilityTextsFit : IContentCheck
{
    /// <summary>Worked out from the creature's level instead of being read.</summary>
    private static readonly string[] Computed = ["attack/damage", "dot/totaldamage", "heal/value"];

    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from creature in content.Data.Creatures.Values
        from ability in new[]
        {
            (Data: creature.BasicAbility, Text: EntityLocType.BaseAbilityDesc),
            (Data: creature.AdditionalAbility, Text: EntityLocType.AdditionalAbilityDesc),
            (Data: creature.UltimateAbility, Text: EntityLocType.UltimateAbilityDesc),
        }
        from text in content.Texts.All
        where text.Entity == EntityLocEntry.MakeKey(LocCategory.Creatures, creature.DataId) && text.Key == ability.Text.name
        from placeholder in text.Translations.SelectMany(x => Placeholder().Matches(x)).DistinctBy(x => x.Value)
        where !Exists(ability.Data?.Effects ?? [], placeholder)
        select new Fault(text, $"{placeholder.Value} is no number of this ability");

    private static bool Exists(AbilityEffectData[] effects, Match placeholder)
    {
        string kind = placeholder.Groups["kind"].Value, member = placeholder.Groups["member"].Value;
        int index = placeholder.Groups["index"] is { Success: true } given ? int.Parse(given.Value, CultureInfo.InvariantCulture) : 0;
        var effect = effects.Where(x => x.GetType().Name.Equals($"{kind}EffectData", StringComparison.OrdinalIgnoreCase)).ElementAtOrDefault(index);
        return effect != null && (Computed.Contains($"{kind}/{member}")
            || effect.GetType().GetProperties().Any(x => x.Name.Equals(member, StringComparison.OrdinalIgnoreCase)));
    }

    [GeneratedRegex(@"\$\((?<kind>\w+)(\[(?<index>\d+)\])?/(?<member>\w+)\)")]
    private static partial Regex Placeholder();
}
