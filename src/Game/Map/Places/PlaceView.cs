using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>
/// The frame around one thing on the map: its ring on the ground, what can be tapped, where its hint hangs, and where the camera goes when it
/// comes near. The thing itself stands below <see cref="ObjectRef"/>.
/// </summary>
public sealed partial class PlaceView : Component
{
    private readonly SceneObject objectRef;
    private readonly Node hintRef;
    private readonly Node addObjectRef;
    private readonly Node positionRef;
    private readonly Node cameraTargetRef;
    private readonly Node cameraPositionRef;
    private readonly SceneObject? tutorialMarker;

    private bool groundBgVisible;
    private Color? groundBgColor;

    /// <summary>Whose frame it is.</summary>
    [NotCopied]
    public PlacePoint? Point { get; internal set; }

    /// <summary>The ring on the ground.</summary>
    public ViewSettings bgSettings { get; } = new();

    public CameraPositionPlace CameraPlace => new(positionRef, cameraTargetRef, cameraPositionRef);

    public Node ObjectRef => objectRef.Node;

    public Node HintRef => hintRef;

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
            Node.Position, 0, look.radius, look.segCount, look.borderWidth, look.centerTint * color, look.sideTint * color, look.borderTint * color,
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
