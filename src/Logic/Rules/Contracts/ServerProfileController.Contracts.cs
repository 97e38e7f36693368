/*
 * Lets the player take a contract from a giver on the map, hand it in for rewards or lose it. A
 * generated UID links the giver's offer to the signed contract. Whenever a contract goes,
 * ProcessContractRemoval queues an event and clears the giver's offer; if the giver cannot be
 * reached, its info is stored in UnprocessedContractGivers. Callers first empty the held list,
 * then process the removal, and save the profile last.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// The player holds one contract at a time. It leaves the profile before anything is awaited, so that two quick taps don't count twice.
public sealed partial class ServerProfileController
{
    /// <summary>
    /// Safe to repeat in effect: when the held contract already carries this giver's UID, the
    /// answer is true and nothing changes. A giver that is gone gives a plain false without a log
    /// entry.
    /// </summary>
    public async Task<bool> TakeContract(MapItemDesc mapContractGiver)
    {
        if (ServerMap.S.GetExistingQuad(mapContractGiver.quadId) is not { } quad)
            return Refuse<bool>($"Quad not found {mapContractGiver}");
        if (quad.Dynamic.ContractGivers.Find(x => x.Id == mapContractGiver.itemId) is not { } giver)
            return false;
        if (FindGroup(quad, giver.GroupId) == null)
            return Refuse<bool>($"Can't find contract giver group {giver.GroupId} data");
        if (!StaticData.S.ContractTemplates.TryGetValue(giver.ContractTemplateDataRef, out var template))
            return Refuse<bool>($"Can't find contract template id {giver.ContractTemplateDataRef}!");

        var held = ServerProfile.S.Contracts.Contracts;
        if (held.Exists(x => x.ContractGiverInfo?.UID == giver.GeneratedContractUID))
            return true;
        // The old contract leaves and the new one enters before the first await, so no other call
        // sees the list between the two.
        var dropped = TakeAll(held);
        held.Add(SignContract(giver, template));
        await ProcessContractsRemoval(dropped);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Contracts);
        return true;
    }

    public bool CanReportCompletedContract() => ServerProfile.S.Contracts.Contracts.Exists(x => x.State == QuestState.Completed);

    public async Task<RewardList?> ReportCompletedContractAsync(long contractTemplateDataId)
    {
        string refusal = $"Contract with tmeplate Id#{contractTemplateDataId} can't be reported, ";
        var held = ServerProfile.S.Contracts.Contracts;
        if (held.Count == 0)
            return Refuse<RewardList>(refusal + "since player has no taken contracts!");
        if (held.Find(x => x.TemplateDataRef == contractTemplateDataId) is not { } contract)
            return Refuse<RewardList>(refusal + "because it does not exist in taken contracts!");
        if (!StaticData.S.ContractTemplates.TryGetValue(contractTemplateDataId, out var template))
            return Refuse<RewardList>(refusal + $"because template with id {contractTemplateDataId} doesn't exist!");
        // A Delivery contract may be handed in whatever its state; other types must have reached
        // Completed.
        if (template.Type != ContractTypes.Delivery && contract.State != QuestState.Completed)
            return Refuse<RewardList>(refusal + $"since it is not yet completed - current state: {contract.State}!");

        var rewards = GenerateRewards(template.Rewards, RewardSourceType.Contract);
        // TakeAll runs before the removal is awaited, so a second report finds an empty list and
        // is refused. The rewards were drawn above and are granted only after the giver has been
        // dealt with.
        await ProcessContractsRemoval(TakeAll(held));
        await GrantAsync(rewards, ProfileUpdateFlags.Contracts);
        return rewards;
    }

    /// <summary>
    /// Matches by template alone and clears the offer of the giver passed in, not of the one noted
    /// in the held contract. False means that no such contract was held, and nothing is saved.
    /// </summary>
    public async Task<bool> RemoveExpiredContract(long contractTemplateDataId, ContractGiverInfo contractGiverInfo)
    {
        if (ServerProfile.S.Contracts.Contracts.RemoveAll(x => x.TemplateDataRef == contractTemplateDataId) == 0)
            return false;
        await ProcessContractRemoval(contractTemplateDataId, contractGiverInfo);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Contracts);
        return true;
    }

    /// <summary>Whether both ask for the same kind of task; two that aren't known do.</summary>
    public bool DoContractsHaveSameType(long templateId, long anotherTemplateId)
    {
        var templates = StaticData.S.ContractTemplates;
        return templates.GetValueOrDefault(templateId)?.Type == templates.GetValueOrDefault(anotherTemplateId)?.Type;
    }

    /// <summary>Draws what a new giver on the map offers.</summary>
    private void GenerateContractGiverContract(MapContractGiverInfo contractGiver)
    {
        // If the giver's data, a drawn variant or its template is missing, the giver is left as it
        // was.
        if (!StaticData.S.ContactGivers.TryGetValue(contractGiver.DataRef, out var data)
            || data.ContractVariants.RandomItem(rnd) is not { } variant
            || !StaticData.S.ContractTemplates.TryGetValue(variant.DataId, out var template))
        {
            return;
        }

        // A fresh UID for each offer tells two givers with the same template apart. The amount is
        // drawn here once and copied on signing, so the player gets the amount the giver holds.
        contractGiver.GeneratedContractUID = Guid.NewGuid().ToString();
        contractGiver.ContractTemplateDataRef = variant.DataId;
        contractGiver.TargetAmount = template.TargetAmountRange.GetRandom(rnd);
    }

    /// <summary>
    /// Two separate deadlines are set: the giver info expires after the hours in the settings, the
    /// contract after the template's minutes, so 90 minutes become 5400 seconds.
    /// </summary>
    private static ContractItemInfo SignContract(MapContractGiverInfo giver, ContractTemplateData template) => new()
    {
        State = QuestState.Active,
        ContractGiverInfo = new ContractGiverInfo(
            giver.GeneratedContractUID,
            ServerMap.S.CurrentLayer,
            GameplayTime.UtcTicks + StaticData.S.Settings.ContractGiversUnprocessedDataExpirationHours * TimeSpan.TicksPerHour),
        TemplateDataRef = template.DataId,
        TargetAmount = giver.TargetAmount,
        ExpirationTimeTicks = GameplayTime.UtcTicks + DataTime.Seconds(template.DurationMinutes * 60).Ticks,
    };

    private static ContractItemInfo[] TakeAll(List<ContractItemInfo> held)
    {
        // Copied before the clear, since returning the list itself would hand back an empty one.
        ContractItemInfo[] taken = [.. held];
        held.Clear();
        return taken;
    }

    private static async Task ProcessContractsRemoval(ContractItemInfo[] contracts)
    {
        foreach (var contract in contracts)
            await ProcessContractRemoval(contract.TemplateDataRef, contract.ContractGiverInfo);
    }

    /// <summary>The giver loses its offer: at once, or when its world is loaded again.</summary>
    private static async Task ProcessContractRemoval(long contractTemplateDataId, ContractGiverInfo? contractGiverInfo)
    {
        // The event is queued in every case, even if no giver is known. Without a giver, or with
        // its offer cleared, the work ends here; otherwise the info is kept and the map flagged as
        // unsaved.
        await Server.S.QueueGameEventAsync(new ContractRemovedEvent { ConractTemplateId = contractTemplateDataId });
        if (contractGiverInfo == null || ResetContractGiverContract(contractGiverInfo))
            return;
        ServerMap.S.UnprocessedContractGivers.Add(contractGiverInfo);
        ServerMap.S.HasUnsavedChanges = true;
    }

    /// <summary>
    /// Only the current layer's quads are searched, so a giver on another layer gives false at
    /// once, as does one that is not among them. The search does not stop at the first match, and
    /// the map is saved once after the loop.
    /// </summary>
    private static bool ResetContractGiverContract(ContractGiverInfo contractGiverInfo)
    {
        if (contractGiverInfo.MapLayer != ServerMap.S.CurrentLayer)
            return false;
        bool isReset = false;
        foreach (var giver in ServerMap.S.AllQuads.SelectMany(x => x.Dynamic.ContractGivers))
        {
            if (giver.GeneratedContractUID != contractGiverInfo.UID)
                continue;
            giver.GeneratedContractUID = "";
            giver.ContractTemplateDataRef = 0;
            isReset = true;
        }

        if (isReset)
            SaveAndSendMapChanges();
        return isReset;
    }
}
