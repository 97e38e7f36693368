namespace SceneEngine;

/// <summary>
/// The field of view of the camera beside it, for upright and for broad screens. It widens where the screen is narrower than 9:16,
/// or than 16:9 if it is broad, so that the same things stay inside.
/// </summary>
public sealed class FittedView : Component
{
    public float Upright { get; set; } = 60;

    public float Broad { get; set; } = 60;

    protected internal override void OnEnable() => Fit();

    protected internal override void OnUpdate() => Fit();

    private void Fit()
    {
        var camera = Owner.GetComponent<Camera>()!;
        var (angle, narrowest) = Engine.Screen.IsBroad ? (Broad, 16 / 9f) : (Upright, 9 / 16f);
        float reach = MathF.Tan(angle / 2 * Rotation.ToRadians) * MathF.Max(1, narrowest / camera.Aspect);
        camera.FieldOfView = MathF.Atan(reach) * 2 / Rotation.ToRadians;
    }
}
