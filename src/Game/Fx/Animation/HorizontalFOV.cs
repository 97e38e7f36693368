using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Shows no less of the world's width than the screen that the camera was made for, however high the screen is.</summary>
public sealed class HorizontalFOV : Component
{
    /// <summary>The screen that the camera was made for.</summary>
    private readonly Vector2 referenceRes = new(1080, 1920);

    private Camera cam;
    private float hAngleFOV;
    private float madeFor;

    /// <summary>Between the angles of a picture's two sides.</summary>
    /// <param name="aspectRatio">The other side divided by this one.</param>
    public static float calcOpositeFOV(float angle, float aspectRatio) =>
        2 * MathF.Atan(MathF.Tan(angle * Rotation.ToRadians / 2) / aspectRatio) * Rotation.ToDegrees;

    protected override void OnCreate()
    {
        cam = Owner.GetExistingComponent<Camera>()!;
        madeFor = cam.FieldOfView;
        hAngleFOV = calcOpositeFOV(cam.FieldOfView, referenceRes.Y / referenceRes.X);
        Engine.Screen.Resized += Fit;
    }

    protected override void OnEnable() => Fit();

    protected override void OnDestroy() => Engine.Screen.Resized -= Fit;

    private void Fit() => cam.FieldOfView = MathF.Max(madeFor, calcOpositeFOV(hAngleFOV, cam.Aspect));
}
