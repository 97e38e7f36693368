using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Hands out the reward of a completed quest and, where the day allows, the next quest.</summary>
    Task<CompleteQuestRes> CompleteQuestAsync(long dataId);
}
