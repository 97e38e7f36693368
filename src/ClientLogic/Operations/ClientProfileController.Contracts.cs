using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Contracts from the map's givers, and the quests of the day.</summary>
public sealed partial class ClientProfileController
{
    private bool checkContractsUpdateActive;

    /// <summary>Removes the first contract whose time is over and names its template. One call at a time does something.</summary>
    public async Task<long?> CheckContractsUpdateAsync()
    {
        if (checkContractsUpdateActive)
            return null;
        checkContractsUpdateActive = true;
        try
        {
            long now = GameplayTime.UtcTicks;
            var expired = Player.Contracts.Contracts.Find(x => x.IsExpired(now));
            return expired != null && await localConnection.RemoveExpiredContract(expired.TemplateDataRef, expired.ContractGiverInfo!)
                ? expired.TemplateDataRef
                : null;
        }
        finally
        {
            checkContractsUpdateActive = false;
        }
    }

    public async Task<bool> TakeContract(MapItemDesc mapContractGiver) => await localConnection.TakeContract(mapContractGiver);

    public bool CanReportCompletedContract() => localConnection.CanReportCompletedContract();

    /// <summary>Hands out a fulfilled contract's rewards.</summary>
    public async Task<RewardList?> ReportCompletedContractAsync(long contractTemplateDataId) =>
        await localConnection.ReportCompletedContractAsync(contractTemplateDataId);

    /// <summary>Hands out a completed quest's reward and, where the day allows, the next quest.</summary>
    public async Task<CompleteQuestRes> GetQuestRewardAsync(long id) => await localConnection.CompleteQuestAsync(id);
}
