using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;
using OrvikClient.Battle;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Data.Items;

namespace OrvikClient.Collection;

/// <summary>
/// Puts a creature's real numbers into the description of an ability. <c>$(cooldownSec)</c> stands for a value of the ability,
/// <c>$(attack/damage)</c> for one of its first effect of that kind, <c>$(heal[1]/value)</c> for one of its second one.
/// </summary>
public sealed partial class AbilityDescription(ICreatureInfoModel model, CreatureAbilityData ability, int abilityLevel)
{
    private const string Opening = "$(";
    private const string EffectSuffix = "EffectData";

    private static readonly LogCat Log = new("UI");

    private readonly LogicCreatureProxy creature = new(model.Data, model.StarRatingPresets, model.CreatureLevel, model.CreatureStars);
    private readonly int level = Math.Max(1, abilityLevel);

    /// <summary>How it tells what the next level brings.</summary>
    public enum GainStyle
    {
        None = 0,

        /// <summary>In brackets behind the present value.</summary>
        Added = 1,

        /// <summary>In place of the present value.</summary>
        Next = 2,
    }

    public string Write(GainStyle gains = GainStyle.None, Color gainColor = default) =>
        Placeholder().Replace(ability.LocDescription, x => Replace(x.Value[Opening.Length..^1].ToLowerInvariant(), gains, gainColor));

    [GeneratedRegex(@"\$\([A-Za-z0-9_\\/\[\]]+\)")]
    private static partial Regex Placeholder();

    private string Replace(string path, GainStyle gains, Color gainColor)
    {
        if (Find(path.Split('/', '\\'), gains) is not { } found)
        {
            Log.LogError($"ParseDescription: item with path is not found: {path}");
            return $"?{path}?";
        }

        var (now, next, gain) = found;
        if (gains == GainStyle.None || gain < 1)
            return Format(now);
        return gains == GainStyle.Next
            ? FormatUtils.Colored(gainColor, Format(next))
            : $"{Format(now)} {FormatUtils.Colored(gainColor, $"(+{gain})")}";
    }

    private (object Now, object Next, int Gain)? Find(string[] path, GainStyle gains)
    {
        if (path.Length == 1)
            return Read(ability, path[0], gains);
        return FindEffect(path[0]) switch
        {
            null => null,
            AttackEffectData attack when path[1] is "damage" or "totaldamage" && IsComputed(attack) => Compute(x => (int)LogicUtils.CalculateDamage(creature, attack, x)),
            HealEffectData heal when path[1] == "value" => Compute(x => LogicUtils.CalculateHeal(creature, heal, x)),
            var effect => Read(effect, path[1], gains),
        };
    }

    /// <summary>Kinds that are built upon these have values of their own.</summary>
    private static bool IsComputed(AttackEffectData effect) => effect.GetType() == typeof(AttackEffectData) || effect.GetType() == typeof(DOTEffectData);

    private (object Now, object Next, int Gain)? Compute(Func<int, int> valueAt)
    {
        int now = valueAt(level), next = valueAt(level + 1);
        return (now, next, next - now);
    }

    private AbilityEffectData? FindEffect(string kind)
    {
        string[] parts = kind.Split(['[', ']'], StringSplitOptions.RemoveEmptyEntries);
        int index = 0;
        if (parts.Length == 0 || (parts.Length > 1 && !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out index)))
            return null;
        return ability.Effects.Where(x => x.GetType().Name.Equals(parts[0] + EffectSuffix, StringComparison.OrdinalIgnoreCase)).ElementAtOrDefault(index);
    }

    private (object Now, object Next, int Gain)? Read(object source, string name, GainStyle gains)
    {
        var property = source.GetType().GetProperty(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
        if (property?.GetValue(source) is not { } value)
            return null;
        if (value is not Array values)
            return (value, value, 0);
        if (values.Length == 0)
            return null;
        int i = Math.Min(level, values.Length) - 1;
        object now = values.GetValue(i)!;
        if (now is not float present || i + 1 >= values.Length)
            return (now, now, 0);
        float next = (float)values.GetValue(i + 1)!;
        if (gains == GainStyle.Next)
            next = MathF.Floor(next);
        return (now, next, (int)(next - present));
    }

    private static string Format(object value) => value is float number ? FormatUtils.FormatNumber(number) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
