/*
 * Reports creature and pet abilities whose TargetsRange would have no effect. Both kinds of
 * ability go through the same test and differ only in the message, which names the ability type
 * for creatures.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>Only attacks on those of one role look for the nearest or the farthest; all other abilities would take anybody.</summary>
public sealed class DistanceNeedsARole : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
    [
        .. from x in content.FindAll<CreatureAbilityData>()
           where IsIgnored(x.Item.TargetsRange, x.Item.Targets, x.Item.EffectsParams)
           select new Fault(x.Record, $"{x.Item.Type} ability: {Explain(x.Item.TargetsRange)}"),
        .. from x in content.FindAll<PetAbilityData>()
           where IsIgnored(x.Item.TargetsRange, x.Item.Targets, x.Item.EffectsParams)
           select new Fault(x.Record, Explain(x.Item.TargetsRange)),
    ];

    /// <summary>
    /// Near with Melee and the attack flag passes; Near with Melee but no such flag, or with any
    /// other role, is reported. Ranges other than Near and Far are never reported.
    /// </summary>
    private static bool IsIgnored(BattleTargetsRangeType range, BattleRoleTargetType role, AbilityParamsType kinds) =>
        range is BattleTargetsRangeType.Near or BattleTargetsRangeType.Far
        && !(role is BattleRoleTargetType.Melee or BattleRoleTargetType.Ranged && kinds.HasFlag(AbilityParamsType.AbilityAttackParams));

    private static string Explain(BattleTargetsRangeType range) => $"TargetsRange {range} counts only for attacks on Melee or Ranged ones";
}
