using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>How far the player, or in a common event all players together, have come in the current stage.</summary>
/// <param name="Resource">What the player hands in; none in a common event.</param>
/// <param name="Share">From 0 to 1.</param>
/// <param name="Text">The same to be read.</param>
/// <param name="IsReady">The rewards can be taken.</param>
/// <param name="IsOver">There is nothing more for the player.</param>
public readonly record struct GatheringProgress(ResourceType? Resource, float Share, string Text, bool IsReady, bool IsOver)
{
    public static GatheringEventSlotData GetStage(GatheringEventData data, PlayerEventInfo info) => data.Stages[info.CurrentStage < data.Stages.Length ? info.CurrentStage : 0];

    public static GatheringProgress Of(GatheringEventData data, PlayerEventInfo info)
    {
        if (data.IsCooperativeEvent)
            return OfAll(info);
        long chosen = info.SlotResourcesDataRefs?.ElementAtOrDefault(info.CurrentStage) ?? 0;
        if (GetStage(data, info).Resources.Find(chosen, static x => x.DataId) is not { } asked)
            return new GatheringProgress(null, 0, "0/0", IsReady: false, IsOver: false);
        int owned = ClientProfile.S.GetResource(asked.Type);
        bool isReady = owned >= asked.Amount;
        return new GatheringProgress(asked.Type, isReady ? 1 : (float)owned / asked.Amount, $"{owned}/{asked.Amount}", isReady, IsOver: false);
    }

    private static GatheringProgress OfAll(PlayerEventInfo info)
    {
        var all = Client.S.CooperativeEvents;
        bool isReached = all.IsExorcsimGlobalEventGoalReached, isMine = all.ExorcsimGlobalEventCurrentPlayerProress > 0 && !info.WasCooperativeEventRewardReceived;
        float share = isReached ? 1 : (float)all.ExorcsimGlobalEventProgress / StaticData.S.RemoteGameData.Settings.ExorcismGlobalEventGoal;
        return new GatheringProgress(null, share, $"{(int)(share * 100)}%", isReached && isMine, isReached && !isMine);
    }
}
