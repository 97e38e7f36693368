/*
 * Returns the result of a catch; check IsCatched before using CreatureId, which defaults to 0.
 */
namespace RuvAzor.Data;

public class CreatureCatchCompletedRes : IServerResponse
{
    public long CreatureId { get; set; }

    public RewardList Rewards { get; set; } = new();

    public bool IsCatched { get; set; }
}
