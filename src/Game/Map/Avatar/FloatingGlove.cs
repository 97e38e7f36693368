namespace OrvikClient.Map;

/// <summary>A glove that nobody wears: it hovers, sparkles and leans into its way.</summary>
public sealed class FloatingGlove : Component
{
    private const string Sparkles = "Effects/ReadyGold";
    private const float Height = 0.12f;
    private const float Sway = 0.06f;
    private const float SwaysPerSecond = 0.4f;

    /// <summary>Degrees at an ordinary pace, and how fast it takes them.</summary>
    private const float Lean = 16;
    private const float Pace = 4;
    private const float LeaningSpeed = 6;

    private Vector3 lastPlace;
    private float lean;

    protected override void OnStart()
    {
        lastPlace = Node.Position;
        Engine.Resources.Load<SceneObject>(Sparkles)?.Instantiate(Node).SetActive(true);
    }

    protected override void OnUpdate()
    {
        float seconds = Frame.Delta;
        if (seconds <= 0)
            return;
        float speed = Vector3.Distance(Node.Position with { Y = 0 }, lastPlace with { Y = 0 }) / seconds;
        lastPlace = Node.Position;
        lean = float.Lerp(lean, Lean * Math.Min(1, speed / Pace), Math.Min(1, LeaningSpeed * seconds));
        Node.LocalPosition = new Vector3(0, Height + Sway * MathF.Sin(Frame.Time * SwaysPerSecond * MathF.Tau), 0);
        Node.LocalRotation = Rotation.FromEuler(lean, 0, 0);
    }
}
