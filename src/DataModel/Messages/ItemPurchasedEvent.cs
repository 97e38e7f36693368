/*
 * Reports a completed purchase and its rewards; ItemPurchaseFailedEvent is the counterpart for
 * failures.
 */
namespace RuvAzor.Data;

public class ItemPurchasedEvent : IServerResponse
{
    public long DataRef { get; set; }

    public bool VideoAdv { get; set; }

    public bool IsFree { get; set; }

    public RewardList Rewards { get; set; } = new();
}
