using OrvikClient.Collection;
using OrvikClient.Logic;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;

namespace OrvikClient.MapUI;

/// <summary>Somebody who has to do with a task: the contract's window says everything, and the panel below it is empty.</summary>
public abstract class ContractInfoPanel : MapInfoPanel
{
    private readonly SceneObject pComingSoon;

    /// <returns>False while there is no window to open; the player sees that in the panel.</returns>
    protected bool TryOpen(int distance)
    {
        bool isBuilt = ComingSoon.IsBuilt<ContractInfoWindow>();
        Open(distance);
        pComingSoon.SetActive(!isBuilt);
        UpdateLayout();
        return isBuilt;
    }

    /// <summary>The player may go when he has seen what he has got.</summary>
    protected async Task ReportCompletedContractAsync(long contractTemplateId)
    {
        if (await ContractInfoWindow.ReportAsync(contractTemplateId))
            OnCloseClick();
    }
}
