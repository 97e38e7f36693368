/*
 * Asks to begin a battle against the boss that BossDataRef identifies.
 */
namespace RuvAzor.Data;

public class BeginBossBattleReq : IServerResponse
{
    public long BossDataRef { get; set; }
}
