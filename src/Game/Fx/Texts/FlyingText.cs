using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>A text that rises, shrinks and fades, and is gone. It lies on an interface, or stands in the world and turns to the camera.</summary>
public sealed class FlyingText : Component
{
    private const float StepsPerSecond = 30;
    private const float Smallest = 0.001f;
    private const float NoTime = -1;

    private readonly Image? background;
    private readonly Text? text;
    private readonly TextRenderer? worldText;

    /// <summary>What the signs are shown as.</summary>
    private readonly string textTemplatePlus = "+";
    private readonly string textTemplateMinus = "-";
    private readonly string textTemplateSlash = "/";

    [NotCopied]
    private FlyingNumbersPreset preset;

    private Color color;
    private float extraScale;
    private float lifeTimer = NoTime;
    private Vector3 dir;

    public Camera? MainCamera { get; set; }

    /// <summary>As it was given, and not as it is shown.</summary>
    public string Message { get; private set; } = "";

    public bool IsFlying => lifeTimer >= 0;

    /// <summary>What it takes up on an interface, when it isn't just popping up or fading.</summary>
    public Vector2 Size => text == null ? Vector2.Zero : text.Rect.Size * (preset.baseScale * extraScale);

    /// <summary>Where it began to rise.</summary>
    public float StartHeight { get; private set; }

    public void Init(string? message, FlyingNumbersPreset look, Color? overrideColor = null, float extraScale = 1, Vector2? way = null)
    {
        (Message, preset, color) = (message ?? "", look, overrideColor ?? look.color);
        this.extraScale = Math.Max(Smallest, extraScale);
        string shown = Message.Replace("+", textTemplatePlus).Replace("-", textTemplateMinus).Replace("/", textTemplateSlash);
        text?.Value = shown;

        // White leaves the text its style's colours.
        text?.OwnColor = color == Color.White ? null : color;
        worldText?.Text = shown;
        (lifeTimer, StartHeight) = (0, Node.LocalPosition.Y);
        Owner.SetActive(true);
        var angles = look.directionRandomAngle;
        dir = way?.ToXY() ?? look.flyingDirection;
        if (!angles.IsZero)
            dir = Vector3.Transform(dir, Rotation.FromEuler(Draw(), Draw(), Draw()));
        Show(seconds: 0);

        float Draw() => angles.min + Engine.Luck.NextSingle() * angles.Length;
    }

    public void End()
    {
        lifeTimer = NoTime;
        Owner.Destroy();
    }

    protected override void OnLateUpdate()
    {
        if (lifeTimer < 0)
            return;
        lifeTimer += Frame.Delta;
        if (lifeTimer >= preset.playTime)
        {
            End();
            return;
        }

        Show(Frame.Delta);
    }

    private void Show(float seconds)
    {
        float t = lifeTimer / preset.playTime, alpha = preset.alpha.Evaluate(t);
        Node.SetLocalScale(preset.scale.Evaluate(t) * preset.baseScale * extraScale);
        if (background != null)
            background.Alpha = alpha;
        text?.Alpha = alpha;
        worldText?.Color = color with { A = alpha };
        Node.LocalPosition += dir * (preset.flyingSpeed * StepsPerSecond * seconds);
        if (Node is not RectNode && MainCamera is { } camera)
            Node.Rotation = Rotation.Look((Node.Position - camera.Node.Position) with { Y = 0 });
    }
}
