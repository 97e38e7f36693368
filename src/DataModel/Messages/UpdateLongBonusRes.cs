/*
 * Carries a long bonus or null, which the checks in LongBonusInfoExtention accept.
 */
namespace RuvAzor.Data;

public class UpdateLongBonusRes : IServerResponse
{
    public LongBonusInfo? LongBonus { get; set; }
}
