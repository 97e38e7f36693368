using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;

namespace OrvikClient.MapUI;

/// <summary>Points to the left or right at the nearest thing of the map that is out of view, as long as none is in view.</summary>
public sealed class MapCreaturePointer : Component
{
    private readonly SceneObject pointerL;
    private readonly SceneObject pointerR;

    public void UpdatePointerState()
    {
        if (!Owner.ActiveInHierarchy || MapPlaceManager.S is not { } places || MapEnvironmentController.S?.MainCamera is not { } camera)
            return;
        PlacePoint? nearest = null;
        foreach (var place in places.VisiblePlaces)
        {
            if (!place.IsPointOfInterest)
                continue;
            if (IsInView(camera, place.WorldPos))
            {
                Hide();
                return;
            }

            if (nearest == null || place.DistanceFromPlayer < nearest.DistanceFromPlayer)
                nearest = place;
        }

        if (nearest == null || WindowManager.S?.UICamera is not { } uiCamera)
        {
            Hide();
            return;
        }

        // What lies behind the camera is seen the wrong way round.
        var seen = camera.WorldToScreen(nearest.WorldPos);
        bool isLeft = (seen.X < uiCamera.WorldToScreen(Node.Position).X) == (seen.Z > 0);
        pointerL.SetActive(isLeft);
        pointerR.SetActive(!isLeft);
    }

    public void Hide()
    {
        pointerL.SetActive(false);
        pointerR.SetActive(false);
    }

    protected override void OnEnable() => UpdatePointerState();

    protected override void OnStart() => Client.S?.GameEvents.OnSecondsTick += UpdatePointerState;

    protected override void OnDestroy()
    {
        if (Client.S?.GameEvents is { } events)
            events.OnSecondsTick -= UpdatePointerState;
    }

    private static bool IsInView(Camera camera, Vector3 place)
    {
        var screen = Engine.Current.Screen.Size;
        var seen = camera.WorldToScreen(place);
        return seen.Z > 0 && seen.X >= 0 && seen.X <= screen.X && seen.Y >= 0 && seen.Y <= screen.Y;
    }
}
