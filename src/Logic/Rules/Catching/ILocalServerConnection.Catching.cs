using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Admits a catch: takes its price and the creature on the map.</summary>
    Task<CreatureCatchBeginRes> CreatureCatchBeginAsync(CreatureCatchBeginReq msg);

    /// <summary>Settles a catch: what was spent, what was won, and the creature itself.</summary>
    Task<CreatureCatchCompletedRes> CreatureCatchCompletedAsync(CreatureCatchCompletedReq msg);

    /// <summary>Starts the cooldown of a place whose creature was caught.</summary>
    void ProcessPointOfInterestCreatureCaptureSuccess(MapItemDesc mapPOI);
}
