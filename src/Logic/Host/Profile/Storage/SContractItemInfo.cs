using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One contract.</summary>
public sealed class SContractItemInfo
{
    public SContractGiverInfo? ContractGiverInfo { get; set; }

    public long TemplateDataRef { get; set; }

    public int TargetAmount { get; set; }

    public int CurrentAmount { get; set; }

    public QuestState State { get; set; }

    public long ExpirationTimeTicks { get; set; }

    public static SContractItemInfo FromClientInfo(ContractItemInfo x) => new()
    {
        ContractGiverInfo = SContractGiverInfo.FromClientInfo(x.ContractGiverInfo),
        TemplateDataRef = x.TemplateDataRef,
        TargetAmount = x.TargetAmount,
        CurrentAmount = x.CurrentAmount,
        State = x.State,
        ExpirationTimeTicks = x.ExpirationTimeTicks,
    };

    public ContractItemInfo ToClientInfo() => new()
    {
        ContractGiverInfo = ContractGiverInfo?.ToClientInfo(),
        TemplateDataRef = TemplateDataRef,
        TargetAmount = TargetAmount,
        CurrentAmount = CurrentAmount,
        State = State,
        ExpirationTimeTicks = ExpirationTimeTicks,
    };
}
