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

    /// <summary>Rewards the player for a completed task, and lets him go when he has seen it.</summary>
    protected async Task ReportCompletedContractAsync(long contractTemplateId)
    {
        if (await Client.S.Profile.ReportCompletedContractAsync(contractTemplateId) is not { } rewards)
            return;
        await WindowManager.S.PushModalWindowAsync<ContractInfoWindow>(new ContractInfoWindow.WindowArgs
        {
            ContractTemplateDataRef = contractTemplateId,
            ActualRewards = rewards,
            Mode = ContractInfoWindow.Modes.ContractReport,
        });
        OnCloseClick();
    }
}
