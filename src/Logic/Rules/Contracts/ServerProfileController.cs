/*
 * Throws NotImplementedException from every contract operation; the methods that return a Task are
 * not async, so the exception comes at the call itself and not at the await.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<bool> TakeContract(MapItemDesc mapContractGiver) => throw new NotImplementedException();

    public bool CanReportCompletedContract() => throw new NotImplementedException();

    public Task<RewardList?> ReportCompletedContractAsync(long contractTemplateDataId) => throw new NotImplementedException();

    public Task<bool> RemoveExpiredContract(long contractTemplateDataId, ContractGiverInfo contractGiverInfo) => throw new NotImplementedException();
}
