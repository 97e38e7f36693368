using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Takes the contract of a giver on the map; an earlier one is dropped.</summary>
    Task<bool> TakeContract(MapItemDesc mapContractGiver);

    bool CanReportCompletedContract();

    /// <summary>Grants a fulfilled contract's rewards; nothing when it is not fulfilled.</summary>
    Task<RewardList?> ReportCompletedContractAsync(long contractTemplateDataId);

    Task<bool> RemoveExpiredContract(long contractTemplateDataId, ContractGiverInfo contractGiverInfo);
}
