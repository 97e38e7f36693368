using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>Somebody who waits for a delivery: near enough, he gets it at once.</summary>
public sealed class MapContractDeliveryReceiverInfoPanel : ContractInfoPanel
{
    public void Show(MapContractDeliveryReceiverInfo contractDeliveryReceiverInfo, int distance)
    {
        Open(distance);
        if (IsInRange)
            ReportCompletedContractAsync(contractDeliveryReceiverInfo.DataRef).RunInParrallel(configureAwait: true);
    }
}
