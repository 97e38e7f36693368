/*
 * Wraps a long bonus that may be null; the checks in LongBonusInfoExtention answer false for it.
 */
namespace RuvAzor.Data;

public class TryActivateLongBonusRes : IServerResponse
{
    public LongBonusInfo? LongBonus { get; set; }
}
