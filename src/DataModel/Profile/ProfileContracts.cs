/*
 * Holds the player's contracts as one list, empty until filled.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("c3c9a1a4-04e5-4ffd-a1de-49b51df12122")]
public class ProfileContracts
{
    public List<ContractItemInfo> Contracts { get; set; } = [];
}
