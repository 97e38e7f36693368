/*
 * Answers whether a battle started; false unless set.
 */
namespace RuvAzor.Data;

public class BattleBeginRes : IServerResponse
{
    public bool IsStarted { get; set; }
}
