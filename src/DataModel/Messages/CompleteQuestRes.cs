/*
 * Answers a quest completion with the outcome, the rewards and the quest state that goes with it;
 * collections start empty, so a failure needs no null checks.
 */
namespace RuvAzor.Data;

public class CompleteQuestRes : IServerResponse
{
    public bool IsSuccess { get; set; }

    public long LastGeneratingTimeUTC { get; set; }

    public int[] AvailableQuestsAmount { get; set; } = [];

    public QuestItemInfo[] Quests { get; set; } = [];

    public RewardList Rewards { get; set; } = new();

    public bool IsQuestsLimitReached { get; set; }
}
