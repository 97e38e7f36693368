using OrvikClient.Helpers;
using OrvikClient.MainScreen;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <content>What happens when the player taps on something.</content>
public sealed partial class MapPlaceManager
{
    public void PlaceOnClick(PlacePoint obj)
    {
        if (!obj.CanInteract)
            return;
        if (obj.MinInteractionDistance != 0 && obj.IsAlive && GroundDistance(PlayerPos, obj.WorldPos) > obj.MinInteractionDistance)
        {
            ShowObjectOutOfRangeText();
            return;
        }

        if (!obj.UsesImmediateInteraction)
        {
            if (HasSelection)
                return;
            CancelZoomAnimations();
            cZoomAnimation = StartFlight(ZoomInAsync(obj), FindPosition());
        }
        else if (obj is { IsAlive: true, IsBeingRotated: false })
        {
            if (obj.ShouldBeRotatedBeforeImmediateInteraction)
                this.StartThrowingCoroutine(RotateObjectAsync(obj, obj.SetViewed));
            else
                obj.SetViewed();
        }
    }

    public static void ShowObjectOutOfRangeText() =>
        TopPanelOverlay.S?.Refuse(LocKeys.mapObjectTooFar);

    private static float GroundDistance(Vector3 a, Vector3 b) => Vector2.Distance(a.ToXZ(), b.ToXZ());
}
