namespace RuvAzor.Data;

public enum QuestState
{
    Active = 1,
    Completed = 2,
    Rewarded = 3,
    Inactive = 4,
    at = 1,
}
