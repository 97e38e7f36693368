/*
 * Reports a battle's outcome with its rewards; the rating is the old one, so the new one must come
 * from elsewhere.
 */
namespace RuvAzor.Data;

public class BattleCompletedRes : IServerResponse
{
    public bool IsWin { get; set; }

    public int NumArenaBattles { get; set; }

    /// <summary>The rating before the battle.</summary>
    public int OldRating { get; set; }

    public RewardList Rewards { get; set; } = new();
}
