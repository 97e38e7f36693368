using OrvikClient.Logic;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Shows a player who goes by hand the way back to where he began, once that is far away.</summary>
public sealed class StartingPositionPointerController : PointerController<StartingPositionPointerController>
{
    protected override float ShownFrom => Reach + StaticData.S.Settings.MapStartingPositionDistanceDelta;

    protected override float Reach => Client.S.Profile.CalcCatchingDistance();

    protected override Vector3? FindTarget() =>
        MapLocationController.S is { IsGPSLocationMode: false } location ? location.LastKnownInitialPosition?.convertCoordinateToVector(0) : null;
}
