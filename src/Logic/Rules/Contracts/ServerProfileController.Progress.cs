/*
 * Advances held contracts when the player does something that counts. The three narrower methods
 * each supply a condition on the template and hand over to Contracts_ProcessOperation, which does
 * the filtering and counting. They return Contracts if anything moved and None otherwise, so
 * callers can merge the result with other flags before saving.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// What counts for a contract. The operations that call these mark the profile unsaved and announce the parts.
public sealed partial class ServerProfileController
{
    private static ProfileUpdateFlags Contracts_ProcessOperation(
        ContractTypes contractType, int amount, Func<ContractTemplateData, bool>? condition = null)
    {
        var changes = ProfileUpdateFlags.None;
        foreach (var contract in ServerProfile.S.Contracts.Contracts)
        {
            if (!StaticData.S.ContractTemplates.TryGetValue(contract.TemplateDataRef, out var template)
                || template.Type != contractType
                || contract.State != QuestState.Active
                || contract.IsExpired(GameplayTime.UtcTicks)
                || !template.MapLayerRefs.Contains(ServerMap.S.CurrentLayer)
                || condition?.Invoke(template) == false)
            {
                continue;
            }

            // Capped at the target: 4 of 5 plus 3 gives 5 and completes the contract. From then on
            // the test for Active skips it.
            contract.CurrentAmount = Math.Min(contract.CurrentAmount + amount, contract.TargetAmount);
            if (contract.CurrentAmount >= contract.TargetAmount)
                contract.State = QuestState.Completed;
            changes = ProfileUpdateFlags.Contracts;
        }

        return changes;
    }

    private static ProfileUpdateFlags Contracts_ProcessCreatureCapture(CreatureRarityType creatureRarityType, int amount) =>
        Contracts_ProcessOperation(
            ContractTypes.CreatureCapture, amount, x => CheckCondition(x.CreatureCaptureRarities, creatureRarityType));

    /// <summary>
    /// The type comes from the caller, so one method can serve several kinds of item use.
    /// </summary>
    private static ProfileUpdateFlags Contracts_ProcessItemUsage(ContractTypes contractType, ResourceType resourceType, int amount) =>
        Contracts_ProcessOperation(contractType, amount, x => CheckCondition(x.ItemUsageTypes, resourceType));

    private static ProfileUpdateFlags Contracts_ProcessPointOfInterestInteraction(long POIDataId) =>
        Contracts_ProcessOperation(ContractTypes.POIInteraction, 1, x => CheckCondition(x.POIDataRefs, POIDataId));
}
