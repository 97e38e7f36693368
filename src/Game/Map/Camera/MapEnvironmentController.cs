using MapKit;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>
/// The map's camera. The rig stands where the player stands, its pivot turns, and the camera slides between a near and a far place. It also
/// takes the player's taps and gives the scene the light of the map's colours.
/// </summary>
public sealed partial class MapEnvironmentController : Singleton<MapEnvironmentController>
{
    private const float ZoomEaseSeconds = 0.25f;

    /// <summary>A broad picture shows as much of the world from nearer.</summary>
    private const float BroadShare = 0.6f;

    private readonly Node pivot;
    private readonly Camera mainCamera;
    private readonly Node cameraNearRef;
    private readonly Node cameraFarRef;

    /// <summary>Metres that the player may walk from the thing he looks at until the camera lets go of it.</summary>
    private readonly float autoZoomOutDistance = 150;

    private readonly float nearShadowDistance = 50;
    private readonly float farShadowDistance = 450;
    private readonly float zoomInFOV = 42;
    private readonly float normalFOV = 60;

    /// <summary>How far the camera looks down, between its near and its far place.</summary>
    private readonly Curve pitchCurve = Curve.Linear(0, 0, 1, 1);

    private Light? mainSceneDirLight;
    /// <summary>In his first steps the player keeps the streets around him in sight.</summary>
    private const float NearestAtFirst = 0.5f;

    private float cameraPosK = 0.9f;
    private float shownPosK = 0.9f;
    private float zoomVelocity;

    public Camera MainCamera => mainCamera;

    /// <summary>What the camera turns about.</summary>
    public Node CameraTarget => pivot;

    public float ZoomInFOV => zoomInFOV;

    public float NormalFOV => normalFOV;

    /// <summary>0 near, 1 far; the camera gets there softly.</summary>
    public float CameraPosK => cameraPosK;

    public bool MainLightVisible
    {
        get => mainSceneDirLight is { Owner.ActiveSelf: true };
        set => mainSceneDirLight?.Owner.SetActive(value);
    }

    private static float Nearest => TutorialManager.TutorialActive ? NearestAtFirst * ShapeShare : 0;

    private static float ShapeShare => WindowManager.S?.UICanvasScaler.IsBroad == true ? BroadShare : 1;

    /// <summary>Where the camera stands as seen from the pivot, as soon as it is at rest.</summary>
    public Vector3 CalcCameraPostion()
    {
        cameraPosK = Math.Clamp(cameraPosK, Nearest, 1);
        shownPosK = cameraPosK;
        return PlaceAt(cameraPosK);
    }

    /// <summary>Puts the camera at once where it belongs.</summary>
    public void UpdateCameraScale()
    {
        if (!Takes(InputModeType.Scale))
            return;
        CalcCameraPostion();
        ShowZoom();
    }

    public void UpdateShadowDistance(float k) => Engine.Stage.ShadowDistance = float.Lerp(nearShadowDistance, farShadowDistance, k);

    /// <summary>Gives the scene the light and the air of the map's colours. Who has lent the scene another light calls it afterwards.</summary>
    public void UpdateLight()
    {
        if (Map3D.S is not { } map)
            return;
        var colors = map.MapColors;
        Engine.Stage.Ambient = colors.ambientColor;
        ShowAir(map.Look);
        if (mainSceneDirLight is not { } light)
            return;
        (light.Color, light.Intensity, light.ShadowStrength) = (colors.lightColor, colors.lightIntensity, colors.shadowStrength);
        light.Node.Rotation = Rotation.FromEuler(colors.lightPitchDeg, colors.lightYawDeg, 0);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetRotationAngle(GlobalSettings.S?.Session.MapCameraAngle ?? 0);
        UpdateCameraScale();
    }

    protected override void OnStart()
    {
        mainSceneDirLight = SceneController.S?.DirectionalLightSource;
        if (Map3D.S is { } map)
        {
            map.OnColorsChanged += UpdateLight;
            UpdateLight();
        }

        if (CharacterViewController.S is { } avatar)
        {
            avatar.OnPositionUpdated += S_OnPositionUpdated;
            S_OnPositionUpdated(avatar.Node.LocalPosition);
        }

        if (MapLocationController.S is { } location)
        {
            location.OnMapLayerChanged += S_OnMapLayerChanged;
            S_OnMapLayerChanged(location.MapLayer);
        }
    }

    protected override void OnUpdate()
    {
        GlideOn();
        if (shownPosK == cameraPosK || !Takes(InputModeType.Scale))
            return;
        shownPosK = Smoothing.Damp(shownPosK, cameraPosK, ref zoomVelocity, ZoomEaseSeconds, Frame.UnscaledDelta);
        if (MathF.Abs(shownPosK - cameraPosK) < 0.0005f)
            (shownPosK, zoomVelocity) = (cameraPosK, 0);
        ShowZoom();
    }

    protected override void OnDestroy()
    {
        Map3D.S?.OnColorsChanged -= UpdateLight;
        CharacterViewController.S?.OnPositionUpdated -= S_OnPositionUpdated;
        MapLocationController.S?.OnMapLayerChanged -= S_OnMapLayerChanged;
        base.OnDestroy();
    }

    private Vector3 PlaceAt(float k) => Vector3.Lerp(cameraNearRef.LocalPosition, cameraFarRef.LocalPosition, k);

    private void ShowZoom()
    {
        mainCamera.Node.LocalPosition = PlaceAt(shownPosK);
        mainCamera.Node.SetRotationX(float.Lerp(cameraNearRef.LocalEuler.X, cameraFarRef.LocalEuler.X, pitchCurve.Evaluate(shownPosK)));
        UpdateShadowDistance(shownPosK);
    }

    private void S_OnPositionUpdated(Vector3 pos)
    {
        var places = MapPlaceManager.S;
        if (places?.SrcPivotPos is { } start && Vector3.Distance(Node.Position, start) > autoZoomOutDistance)
            WindowManager.S?.GetWindow<MainWindow>()?.HideMapInfoPanel(instant: false, resumeUserEvents: false);
        var (place, rotation) = (pivot.Position, pivot.Rotation);
        Node.LocalPosition = pos;
        if (places?.SelectedPlace != null)
            (pivot.Position, pivot.Rotation) = (place, rotation);
        places?.TryUpdateCurrentPortalByTime();
    }

    private void S_OnMapLayerChanged(MapLayerType mapLayer)
    {
        if (GlobalSettings.S is { } settings && RuvAzor.Host.StaticData.S.MapLayers.GetValueOrDefault(mapLayer) is { } data)
            cameraPosK = (settings.MapLayers[data]?.initialCameraK ?? cameraPosK) * ShapeShare;
        UpdateCameraScale();
        if (MapPlaceManager.S is not { } places || CharacterViewController.S is not { } avatar)
            return;
        places.TryUpdateCurrentPortal(avatar.CurrentPosition);
        places.TryUpdateCurrentContractDeliveryReceiver(avatar.CurrentPosition);
    }

    /// <summary>What stands in the town fades into the same fog as the town.</summary>
    private static void ShowAir(MapLook look)
    {
        var stage = Engine.Stage;
        (stage.FogColor, stage.FogStart, stage.FogEnd) = (new Color(look.Fog.X, look.Fog.Y, look.Fog.Z), look.FogStart, look.FogEnd);
    }
}
