/*
 * Checks contracts and their givers in both directions: each contract must be offered by some
 * giver, and each giver may offer only contracts that exist. The first loop also tests the
 * contract's own values, the second only the givers' lists.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>A contract needs worlds, an amount, time and a reward; a giver needs contracts.</summary>
public sealed class ContractsCanBeDone : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        foreach (var contract in data.ContractTemplates.Values)
        {
            // Only the lower end of the amount is tested; a range starting at 0 is reported
            // whatever its upper end.
            if (contract.MapLayerRefs.Length == 0 || contract.TargetAmountRange.min < 1 || contract.DurationMinutes <= 0 || contract.Rewards is null or { IsEmpty: true })
                yield return new Fault(contract, "needs MapLayerRefs, TargetAmountRange, DurationMinutes and Rewards");
            // Equal distances fail as well: 50 and 50 leave no span between them.
            if (contract.Type == ContractTypes.Delivery && (contract.DeliveryReceiverPrefabName.Length == 0 || contract.DeliveryTakerMaxDistance <= contract.DeliveryTakerMinDistance))
                yield return new Fault(contract, "a delivery needs a receiver and two distances");
            if (!data.ContractGivers.Values.Any(x => Array.Exists(x.ContractVariants, v => v.DataId == contract.DataId)))
                yield return new Fault(contract, "nobody gives it");
        }

        foreach (var giver in data.ContractGivers.Values)
        {
            if (giver.ContractVariants.Length == 0 || Array.Exists(giver.ContractVariants, x => !data.ContractTemplates.ContainsKey(x.DataId)))
                yield return new Fault(giver, "offers no contract or an unknown one");
        }
    }
}
