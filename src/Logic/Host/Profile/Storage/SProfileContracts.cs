/*
 * Turns the taken contracts into their stored form and back, each by its own converter; a null
 * ContractsV3 gives the client an empty list.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The contracts the player has taken.</summary>
public sealed class SProfileContracts
{
    public SContractItemInfo[]? ContractsV3 { get; set; }

    public static SProfileContracts? FromClientInfo(ProfileContracts? x) => x == null ? null : new()
    {
        ContractsV3 = [.. x.Contracts.Select(SContractItemInfo.FromClientInfo)],
    };

    public ProfileContracts ToClientInfo() => new()
    {
        Contracts = [.. (ContractsV3 ?? []).Select(x => x.ToClientInfo())],
    };
}
