using OrvikClient.App;
using OrvikClient.Helpers;
using RuvAzor.Data;
using static OrvikClient.Data.CreatureTargetParameters;

namespace OrvikClient.Catching;

/// <summary>
/// Where the player aims: from the camera through the crosshair to a plane that goes through the creature and faces the camera. The beam goes
/// from the wand to that point. It also shows the creature's weak point.
/// </summary>
public sealed class CatchTargetingPlane : Singleton<CatchTargetingPlane>
{
    private const float ShortestRange = 0.001f;

    /// <summary>The aim lies so far behind the plane: the beam goes through the creature.</summary>
    private const float Behind = 2;

    private readonly Node target;
    private readonly SceneObject pAir;
    private readonly SceneObject pFire;
    private readonly SceneObject pWater;
    private readonly SceneObject endOfLightning;
    private readonly Color colorWater = Color.White;
    private readonly Color colorAir = Color.White;
    private readonly Color colorFire = Color.White;
    private readonly Color colorNone = Color.White;

    private Node? targetingPointTM;
    private MagicElementsType targetElementsType;
    private bool resistDisabled;
    private Vector3 planePoint;
    private Vector3 planeNormal = -Vector3.UnitZ;

    /// <summary>A weak point of this element has appeared; None when it has gone.</summary>
    public event Action<MagicElementsType>? OnTargetChanged;

    public SceneObject EndOfLightning => endOfLightning;

    /// <summary>From the camera through the crosshair.</summary>
    public Ray CrosshairRay { get; private set; }

    /// <summary>From the wand to the aim.</summary>
    public Ray ShootRay { get; private set; }

    /// <summary>How far the beam reaches now.</summary>
    public float ShootRange { get; set; }

    /// <summary>The weak point that shows; none when none does.</summary>
    public TargetParameters? TargetData { get; private set; }

    public bool HasTarget => TargetData != null;

    public MagicElementsType TargetElementsType => resistDisabled ? MagicElementsType.None : targetElementsType;

    public float TargetWidthPixels { get; private set; }

    public Vector3? TargetWorldPosition => HasTarget ? target.Position : null;

    public bool IsTargetVisibleOnScreen => HasTarget && targetingPointTM.IsAlive() && MainCamera.PointInFrustum(targetingPointTM.Position);

    private static Camera MainCamera => CatchManager.S.MainCamera;

    /// <summary>A weak point counts only for its own magic.</summary>
    public bool IsOpenTo(MagicElementsType magic) => TargetElementsType == MagicElementsType.None || TargetElementsType == magic;

    public void SetResistDisabled(bool v) => resistDisabled = v;

    public Color GetColor(MagicElementsType type) => type switch
    {
        MagicElementsType.Fire => colorFire,
        MagicElementsType.Water => colorWater,
        MagicElementsType.Air => colorAir,
        _ => colorNone,
    };

    /// <summary>Shows a weak point; the better the player has been doing, the smaller it is.</summary>
    public void SetBonusTarget(Node targetingPointTM, TargetParameters targetData, MagicElementsType bonusType)
    {
        (this.targetingPointTM, TargetData, targetElementsType) = (targetingPointTM, targetData, bonusType);
        var catching = CatchManager.S;
        float size = catching.HasCritDamage || catching.HasBomb ? targetData.smallSize
            : catching.HasFreeze || catching.HasNormalDamage ? targetData.normalSize
            : targetData.bigSize;
        TargetWidthPixels = size * catching.BaseTargetWidthPixels;
        Refresh();
    }

    public void ClearTarget()
    {
        (targetingPointTM, TargetData, targetElementsType) = (null, null, MagicElementsType.None);
        TargetWidthPixels = CatchManager.S.BaseTargetWidthPixels;
        Refresh();
    }

    /// <summary>Camera or crosshair have moved.</summary>
    public void UpdatePosition()
    {
        var camera = MainCamera;
        planePoint = targetingPointTM.IsAlive() ? targetingPointTM.Position : CatchManager.S.TargetCreaturePos;
        planeNormal = Vector3.Normalize(camera.Node.Position - planePoint);
        CrosshairRay = camera.ScreenToRay(CatchUIRoot.S.CatchCrosshair.ScreenPosition);
        bool isSeen = false;
        if (HasTarget)
        {
            var pixels = camera.WorldToScreen(planePoint).ToXY();
            isSeen = camera.ScreenToRay(pixels).Meets(planePoint, planeNormal, out var place);
            if (isSeen)
            {
                target.Position = place;
                target.Rotation = Rotation.Look(planeNormal);
                target.SetLocalScale(GetDistanceOnPlane(pixels, TargetWidthPixels));
            }
        }

        target.Owner.SetActive(isSeen);
    }

    /// <summary>Lets the beam grow while the player shoots, and shrink otherwise.</summary>
    public void UpdateShootRange(Vector3 shootPosition, float lightningSpeed, float maxShotRange, bool isShooting)
    {
        float reach = CrosshairRay.Meets(planePoint, planeNormal, out var met) ? Vector3.Distance(CrosshairRay.Origin, met) + Behind : maxShotRange;
        var aim = CrosshairRay.At(reach);
        float grown = ShootRange + (isShooting ? 1 : -1) * Frame.Delta * lightningSpeed;
        ShootRange = Math.Min(Math.Clamp(grown, ShortestRange, maxShotRange), Vector3.Distance(shootPosition, aim));
        ShootRay = new Ray(shootPosition, Vector3.Normalize(aim - shootPosition));
        endOfLightning.Node.Position = ShootRay.At(ShootRange);
    }

    public void ClearShootRange() => ShootRange = ShortestRange;

    /// <summary>How many units of the plane take up so many pixels at a place of the screen.</summary>
    public float GetDistanceOnPlane(Vector2 screenPos, float screenSize)
    {
        bool meets = MainCamera.ScreenToRay(screenPos).Meets(planePoint, planeNormal, out var a);
        meets &= MainCamera.ScreenToRay(screenPos + new Vector2(screenSize / 2, 0)).Meets(planePoint, planeNormal, out var b);
        return meets ? 2 * Vector3.Distance(a, b) : 0;
    }

    protected override void OnStart()
    {
        TargetWidthPixels = CatchManager.S.BaseTargetWidthPixels;
        UpdatePosition();

        // In the first lessons it pulses.
        foreach (var scaler in Owner.GetComponentsInChildren<ScaleIt>(includeInactive: true))
            scaler.IsEnabled = TutorialManager.TutorialActive;
    }

    private void Refresh()
    {
        pAir.SetActive(targetElementsType == MagicElementsType.Air);
        pFire.SetActive(targetElementsType == MagicElementsType.Fire);
        pWater.SetActive(targetElementsType == MagicElementsType.Water);
        UpdatePosition();
        OnTargetChanged?.Invoke(targetElementsType);
    }
}
