using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Keeps the player's events in step with those that run.</summary>
    Task CheckEventsAsync();

    int GetCurrentPlayerCooperativeEventProgress();

    /// <summary>Grants the rewards of a gathering event that the player's progress has earned.</summary>
    Task<TryGetGatheringEventRewardRes> TryGetGatheringEventRewardAsync(long dataRef);
}
