using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>
/// The frame around one thing on the map: its ring on the ground, what can be tapped, where its hint hangs, and where the camera goes when it
/// comes near. The thing itself stands below <see cref="ObjectRef"/>.
/// </summary>
public sealed partial class PlaceView : Component
{
    /// <summary>Metres from the camera up to which a thing has its own size. Further away it is drawn larger than life, or nobody would notice it.</summary>
    private const float OwnSizeReach = 90;

    private const float MostGrowth = 2;

    /// <summary>The ring is drawn anew when a thing has grown or shrunk by so much.</summary>
    private const float GrowthStep = 0.06f;

    private readonly Node unit;
    private readonly SceneObject objectRef;
    private readonly Node hintRef;
    private readonly Node addObjectRef;
    private readonly Node positionRef;
    private readonly Node cameraTargetRef;
    private readonly Node cameraPositionRef;
    private readonly SceneObject? tutorialMarker;

    private bool groundBgVisible;
    private Color? groundBgColor;
    private Vector3 ownScale;
    private float growth = 1;
    private float ringGrowth = 1;

    /// <summary>Whose frame it is.</summary>
    [NotCopied]
    public PlacePoint? Point { get; internal set; }

    /// <summary>The ring on the ground.</summary>
    public ViewSettings bgSettings { get; } = new();

    public CameraPositionPlace CameraPlace => new(positionRef, cameraTargetRef, cameraPositionRef);

    public Node ObjectRef => objectRef.Node;

    public Node HintRef => hintRef;

    /// <summary>Of the ring.</summary>
    public float Radius => bgSettings.radius * growth;

    /// <summary>Where a second one stands, beside the thing itself.</summary>
    public Node AddObjectRef => addObjectRef;

    public bool RootVisible
    {
        get => objectRef.ActiveSelf;
        set => objectRef.SetActive(value);
    }

    public bool GroundBgVisible
    {
        get => groundBgVisible;
        set
        {
            if (groundBgVisible == value)
                return;
            groundBgVisible = value;
            if (groundBgColor != null)
                Layer?.InvalidateMesh();
        }
    }

    private static MapRenderLayer? Layer => MapPlaceManager.S?.OverlayLayer.OrNone();

    /// <summary>Draws a ring round the thing.</summary>
    public void ShowGroundBg(Color color)
    {
        groundBgColor = color;
        if (groundBgVisible)
            Layer?.InvalidateMesh();
    }

    public void ShowTutorialMarker(bool visible) => tutorialMarker?.SetActive(visible);

    public void SetRandomDirection() => ObjectRef.SetRotationY(Engine.Luck.Next(360));

    public void SetZeroDirection() => ObjectRef.SetRotationY(0);

    protected override void OnCreate()
    {
        ownScale = unit.LocalScale;
        foreach (var collider in FixedColliders)
        {
            collider.OnClick += Click;
            collider.Owner.SetActive(false);
        }
    }

    protected override void OnStart()
    {
        if (Layer is not { } layer)
            return;
        layer.OnRender += Draw;
        if (groundBgVisible && groundBgColor != null)
            layer.InvalidateMesh();
    }

    protected override void OnLateUpdate()
    {
        if (MapEnvironmentController.S.OrNone() is not { } rig)
            return;
        float distance = Vector3.Distance(rig.MainCamera.Node.Position, Node.Position);
        growth = Math.Clamp(MathF.Sqrt(distance / OwnSizeReach), 1, MostGrowth);
        unit.LocalScale = ownScale * growth;
        if (MathF.Abs(growth - ringGrowth) < GrowthStep)
            return;
        ringGrowth = growth;
        if (groundBgVisible && groundBgColor != null)
            Layer?.InvalidateMesh();
    }

    protected override void OnDestroy()
    {
        if (Layer is not { } layer)
            return;
        layer.OnRender -= Draw;
        if (groundBgVisible && groundBgColor != null)
            layer.InvalidateMesh();
    }

    private void Draw(MapRenderLayer layer)
    {
        if (!groundBgVisible || groundBgColor is not { } color)
            return;
        var look = bgSettings;
        layer.BuildCircle(
            Node.Position, 0, look.radius * ringGrowth, look.segCount, look.borderWidth * ringGrowth, look.centerTint * color, look.sideTint * color, look.borderTint * color,
            fadeFromCenter: false);
    }

    /// <param name="positionRef">Where the thing stands; it turns as this does when the camera comes near.</param>
    /// <param name="cameraTargetRef">What the camera turns about.</param>
    /// <param name="cameraPositionRef">Where the camera stands, seen from its target.</param>
    public readonly record struct CameraPositionPlace(Node positionRef, Node cameraTargetRef, Node cameraPositionRef);

    public sealed class ViewSettings
    {
        public Color centerTint { get; set; } = new(1, 1, 1, 0.1f);

        public Color sideTint { get; set; } = new(1, 1, 1, 0.5f);

        public Color borderTint { get; set; } = Color.White;

        public float borderWidth { get; set; } = 0.5f;

        public float radius { get; set; } = 4.1f;

        public int segCount { get; set; } = 20;
    }
}
