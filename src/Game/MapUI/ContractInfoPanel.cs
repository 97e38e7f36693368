using OrvikClient.Tasks;

namespace OrvikClient.MapUI;

/// <summary>Somebody who has to do with a task: the contract's window says everything, and the panel below it is empty.</summary>
public abstract class ContractInfoPanel : MapInfoPanel
{
    /// <summary>The player may go when he has seen what he has got.</summary>
    protected async Task ReportCompletedContractAsync(long contractTemplateId)
    {
        if (await ContractInfoWindow.ReportAsync(contractTemplateId))
            OnCloseClick();
    }
}
