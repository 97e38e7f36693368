using OrvikClient.Logic;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>Somebody who has a task for the player, or waits for its end.</summary>
public sealed class MapContractGiverInfoPanel : ContractInfoPanel
{
    public void Show(MapContractGiverInfo contractGiverInfo, ContractGiverData? data, int distance)
    {
        Open(distance);
        var held = ClientProfile.S.Contracts.Contracts.FirstOrDefault();
        if (string.IsNullOrEmpty(contractGiverInfo.GeneratedContractUID))
        {
            Push(new ContractInfoWindow.WindowArgs { Mode = ContractInfoWindow.Modes.NoContractStatus });
        }
        else if (held?.State == QuestState.Completed)
        {
            // Also when somebody else gave it: a new task would take the place of this one with its reward.
            ReportCompletedContractAsync(held.TemplateDataRef).RunInParrallel(configureAwait: true);
        }
        else if (held?.ContractGiverInfo?.UID == contractGiverInfo.GeneratedContractUID)
        {
            Push(new ContractInfoWindow.WindowArgs { ContractTemplateDataRef = held.TemplateDataRef, Mode = ContractInfoWindow.Modes.ContractStatus });
        }
        else
        {
            Push(new ContractInfoWindow.WindowArgs
            {
                ContractGiverInfo = contractGiverInfo,
                ContractTemplateDataRef = contractGiverInfo.ContractTemplateDataRef,
                Mode = held == null || held.IsExpired(GameplayTime.UtcTicks) ? ContractInfoWindow.Modes.TakeContract : ContractInfoWindow.Modes.ReplaceContract,
            });
        }
    }

    private static void Push(ContractInfoWindow.WindowArgs args) => WindowManager.S.PushWindowOnce<ContractInfoWindow>(args);
}
