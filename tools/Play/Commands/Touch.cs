using OrvikClient.Helpers;
using OrvikClient.Map;

namespace Play.Commands;

internal sealed class Touch : IPlayCommand
{
    private const float TurnSeconds = 1.5f;

    public string Usage => "touch KIND";

    public string Help => "turns the map to the nearest thing of a kind and taps on it";

    public Action<PlayedGame> Read(Words words)
    {
        string kind = words.Text("KIND");
        return game =>
        {
            game.WaitForGame();
            var place = MapThings.Nearest(kind);
            MapEnvironmentController.S.RotateCameraToPoint(place.WorldPos);
            game.Pass(TurnSeconds);
            var target = place.ObjectRef!.Owner.GetComponentInChildren<MapPlaceCollider>()!.GetComponent<Collider>()!.Bounds.Center;
            game.Tap(MapEnvironmentController.S.MainCamera.WorldToScreen(target).ToXY());
        };
    }
}
