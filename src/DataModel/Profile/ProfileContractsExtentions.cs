/*
 * Decides whether a contract has run out; null is not expired, and neither is one whose expiration
 * tick equals utcTicks.
 */
namespace RuvAzor.Data;

public static class ProfileContractsExtentions
{
    /// <summary>A fulfilled contract never expires.</summary>
    public static bool IsExpired(this ContractItemInfo? contract, long utcTicks) =>
        contract is { State: QuestState.Active } && contract.ExpirationTimeTicks < utcTicks;
}
