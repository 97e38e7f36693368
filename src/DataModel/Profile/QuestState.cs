namespace RuvAzor.Data;

public enum QuestState
{
    Active = 1,

    /// <summary>Done, but the reward is still to be taken.</summary>
    Completed = 2,

    Rewarded = 3,
    Inactive = 4,
}
