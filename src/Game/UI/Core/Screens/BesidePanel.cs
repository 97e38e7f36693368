namespace OrvikClient.UI.Core;

/// <summary>
/// On a broad screen a panel stands at the right edge. Beside a camera, this has what it looks at stand in the middle of the rest.
/// </summary>
public sealed class BesidePanel : Component
{
    /// <summary>Units of the canvas that a panel takes from the right edge.</summary>
    private const float PanelWidth = 1500;

    /// <summary>So much of the picture's height such a thing stands above the middle.</summary>
    private const float ShareBelow = 0.1f;

    /// <summary>So much higher and nearer the camera stands then, as there is nothing below what it looks at.</summary>
    private readonly float lift;
    private readonly float nearer;

    /// <summary>A camera without perspective can't come nearer: so much larger it shows things instead.</summary>
    private readonly float larger = 1;

    [NotCopied]
    private Vector3 moved;

    [NotCopied]
    private float turned;

    [NotCopied]
    private float enlarged = 1;

    /// <summary>The middle of the rest, as a part of half the picture's height to the left of the middle.</summary>
    private static float Aside => WindowManager.S?.UICanvasScaler is { IsBroad: true } canvas ? PanelWidth / canvas.Rect.Size.Y : 0;

    /// <summary>How a camera of the map stands that would look at something over a panel at the foot of an upright screen.</summary>
    public static Quaternion Turned(Quaternion rotation, float fieldOfView) =>
        Aside > 0 ? Rotation.FromEuler(0, Turn(fieldOfView), 0) * rotation * Rotation.FromEuler(-ShareBelow * fieldOfView, 0, 0) : rotation;

    /// <summary>Degrees that a camera turns away from what it looks at.</summary>
    private static float Turn(float fieldOfView) => MathF.Atan(MathF.Tan(fieldOfView * Rotation.ToRadians / 2) * Aside) / Rotation.ToRadians;

    protected override void OnLateUpdate()
    {
        var camera = GetComponent<Camera>()!;
        float aside = Aside;
        Enlarge(camera, aside > 0 ? larger : 1);
        var way = aside > 0 ? new Vector3(camera.IsOrthographic ? aside * camera.OrthographicSize : 0, lift, nearer) : default;
        Node.LocalPosition += way - moved;
        moved = way;
        float turn = camera.IsOrthographic ? 0 : Turn(camera.FieldOfView);
        if (turn != turned)
            Node.LocalRotation = Rotation.FromEuler(0, turn - turned, 0) * Node.LocalRotation;
        turned = turn;
    }

    private void Enlarge(Camera camera, float times)
    {
        if (times == enlarged)
            return;
        camera.OrthographicSize *= enlarged / times;
        enlarged = times;
    }
}
