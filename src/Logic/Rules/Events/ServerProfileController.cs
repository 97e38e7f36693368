/*
 * Throws NotImplementedException from each event operation, the asynchronous ones included,
 * directly at the call and not through a returned Task.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task CheckEventsAsync() => throw new NotImplementedException();

    public int GetCurrentPlayerCooperativeEventProgress() => throw new NotImplementedException();

    public Task<TryGetGatheringEventRewardRes> TryGetGatheringEventRewardAsync(long dataRef) => throw new NotImplementedException();
}
