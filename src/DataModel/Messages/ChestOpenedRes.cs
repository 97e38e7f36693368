/*
 * Returns what an opened chest gave; the list starts out non-null.
 */
namespace RuvAzor.Data;

public class ChestOpenedRes : IServerResponse
{
    public RewardList Rewards { get; set; } = new();
}
