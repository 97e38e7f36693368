using OrvikClient.Collection;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Tasks;

/// <summary>A task that somebody on the map gives.</summary>
public sealed class ContractInfoWindow : PopupWindow
{
    public enum Modes
    {
        TakeContract = 0,
        ReplaceContract = 1,
        ContractStatus = 2,
        ContractReport = 3,
        NoContractStatus = 4,
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public long ContractTemplateDataRef { get; set; }

        public MapContractGiverInfo? ContractGiverInfo { get; set; }

        /// <summary>What the player has got for it.</summary>
        public RewardList? ActualRewards { get; set; }

        public Modes Mode { get; set; }
    }
}
