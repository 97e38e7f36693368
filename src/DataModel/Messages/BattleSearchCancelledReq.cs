/*
 * Reports a cancelled battle search together with its rating change.
 */
namespace RuvAzor.Data;

public class BattleSearchCancelledReq : IServerResponse
{
    public int RatingDelta { get; set; }
}
