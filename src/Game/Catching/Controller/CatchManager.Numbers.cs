using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace OrvikClient.Catching;

/// <content>
/// Numbers of what the creature suffers and gains. They begin at its outline, on the side where it was hit, and fly away, so that it and the aim
/// stay in sight.
/// </content>
public sealed partial class CatchManager
{
    /// <summary>Degrees from straight up in which they leave; further down are the player's hand and buttons.</summary>
    private const float SteepestWay = 30;
    private const float FlattestWay = 70;

    /// <summary>How much lower a second number of the same hit begins.</summary>
    private const float SecondWay = 35;

    /// <summary>A number of usual size takes up such a part of the aim's ring.</summary>
    private const float NumberSize = 0.45f;

    private void ShowNumber(PresetType type, string text, Vector3 place, float scale, Color? color = null, bool isSecond = false)
    {
        var (view, body, aim) = (mainCamera.Node, targetCreature!.View.FxMesh.Bounds, CatchUIRoot.S.CatchCrosshair);
        float ring = CatchTargetingPlane.S.GetDistanceOnPlane(aim.ScreenPosition, aim.Width) / 2;
        var hit = new Vector2(Vector3.Dot(place - body.Center, view.Right), Vector3.Dot(place - body.Center, view.Up));
        float angle = Math.Clamp(MathF.Atan2(MathF.Abs(hit.X), hit.Y) * Rotation.ToDegrees, SteepestWay, FlattestWay) + (isSecond ? SecondWay : 0);
        var way = new Vector2(0, 1).Rotate(hit.X < 0 ? angle : -angle);
        float outline = 1 / (way / new Vector2(Reach(view.Right), Reach(view.Up))).Length();
        var start = way * (Math.Max(outline, Vector2.Dot(hit, way) + ring) + NumberSize * scale * ring);
        FlyingNumbers.S.SpawnText(type, text, body.Center + view.Right * start.X + view.Up * start.Y, color, scale, way);

        float Reach(Vector3 axis) => Vector3.Dot(Vector3.Abs(axis), body.Size) / 2;
    }
}
