using OrvikClient.App;
using OrvikClient.Fx;

namespace OrvikClient.Catching;

/// <content>The camera, which only turns while the player catches, and the controls that turn it.</content>
public sealed partial class CatchManager
{
    private readonly Camera mainCamera;

    private readonly Node camRoot;
    private bool cameraVisible = true;
    private bool requiredHighliteEffect;
    private bool isHighlited;
    private float autoRotateCameraTimer = NoTime;
    private float autoRotateCameraSpeed;
    private ClientSettings.CatchMode? catchControlsMode;

    public Camera MainCamera => mainCamera;

    /// <summary>The layers that the camera sees while it is switched on.</summary>
    public int CullingMask { get; private set; }

    [NotCopied]
    public ICameraPositionUpdater? CameraPositionUpdater { get; private set; }

    [NotCopied]
    public IAutoShootController? AutoShootController { get; private set; }

    /// <summary>For this catch; the settings keep theirs.</summary>
    public ClientSettings.CatchMode CatchControlsMode
    {
        get
        {
            if (catchControlsMode == null)
            {
                catchControlsMode = ClientSettings.CatchControlsMode.Value;
                UpdateControlMode();
            }

            return catchControlsMode.Value;
        }

        set
        {
            catchControlsMode = value;
            Log.Log($"catchControlsMode -> {value}");
            UpdateControlMode();
        }
    }

    /// <summary>Everything but the creature fades.</summary>
    public bool RequiredHighliteEffect
    {
        get => requiredHighliteEffect;
        set
        {
            if (requiredHighliteEffect == value)
                return;
            requiredHighliteEffect = value;
            UpdateHighliteEffect();
        }
    }

    public bool IsHighliteEffect => requiredHighliteEffect || CatchTimer <= CatchParameters.lastTimeFadeSec;

    private bool IsAutoRotating => autoRotateCameraTimer > 0 || autoRotateCameraSpeed > 0;

    public Camera GetCatchStandartCamera() => mainCamera;

    public void SetMainCameraVisible(bool v)
    {
        cameraVisible = v;
        UpdateMainCamera();
    }

    public void AddVisibleLayer(int mask)
    {
        CullingMask |= mask;
        UpdateMainCamera();
    }

    public void RemoveVisibleLayer(int mask)
    {
        CullingMask &= ~mask;
        UpdateMainCamera();
    }

    public void RotateCameraToCreature() => RotateCameraToCreature(0, paramsStartup.cameraCorrectionY);

    /// <param name="degPerSec">At once with 0.</param>
    /// <param name="offsetY">The height that the camera looks at instead of the creature's middle.</param>
    /// <returns>Degrees that are left.</returns>
    private float RotateCameraToCreature(float degPerSec, float? offsetY = null)
    {
        var target = targetCreature.OrNone()?.CalcCreatureCenter() ?? Vector3.Zero;
        if (offsetY is { } height)
            target.Y = height;
        var camera = mainCamera.Node;
        var wanted = Rotation.Look(target - camera.Position);
        camera.Rotation = degPerSec > 0 ? Rotation.Towards(camera.Rotation, wanted, degPerSec * Frame.Delta) : wanted;
        return Rotation.Angle(wanted, camera.Rotation);
    }

    private void AutoRotateCamera()
    {
        if (autoRotateCameraTimer <= 0 || autoRotateCameraSpeed <= 0)
            return;
        autoRotateCameraTimer -= Frame.Delta;
        RotateCameraToCreature(autoRotateCameraSpeed, paramsStartup.cameraCorrectionY);
        if (autoRotateCameraTimer <= 0)
            autoRotateCameraTimer = NoTime;
    }

    private void UpdateHighliteEffect() => EnableHighliteEffect(IsHighliteEffect);

    /// <summary>Only the arena loses its colours.</summary>
    private void EnableHighliteEffect(bool v)
    {
        bool isWanted = v && GlobalGpuSettingsController.Quality == EQualitySettingsPreset.High;
        if (isWanted == isHighlited)
            return;
        isHighlited = isWanted;
        GreyWorld.Fade(isWanted);
    }

    private void UpdateMainCamera() => mainCamera.Mask = cameraVisible ? CullingMask : 0;

    private void UpdateControlMode()
    {
        var joystick = CatchWindow.S.JoystickPlane;
        (CameraPositionUpdater, AutoShootController) = (joystick, joystick);
        CatchWindow.S.UpdateControlMode(catchControlsMode!.Value);
    }
}
