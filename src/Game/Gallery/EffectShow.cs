using OrvikClient.Fx;

namespace OrvikClient.Gallery;

/// <summary>Shows all effects by their names, some at a time, each twice.</summary>
public sealed class EffectShow : Component
{
    private const int Columns = 4;
    private const int Rows = 4;
    private const int Rounds = 2;

    private readonly List<TextRenderer> labels = [];
    private string[] names = [];
    private float untilNext;
    private int round;

    public float Distance { get; set; } = 7;

    public float Seconds { get; set; } = 2;

    protected override void OnStart()
    {
        names = [.. Engine.Resources.NamesIn("Effects").Where(x => Engine.Resources.Has<SceneObject>(x))];
        for (int i = 0; i < Columns * Rows; i++)
        {
            var label = new SceneObject("label", Node).AddComponent<TextRenderer>();
            label.Node.LocalPosition = Place(i) + new Vector3(0, 0.5f, -Distance / 3);
            (label.Size, label.Outline) = (Distance / 9, new Color(0.15f, 0.08f, 0.3f));
            labels.Add(label);
        }
    }

    protected override void OnUpdate()
    {
        untilNext -= Frame.Delta;
        if (untilNext > 0)
            return;
        untilNext = Seconds;
        int first = round++ / Rounds * labels.Count % names.Length;
        for (int i = 0; i < labels.Count; i++)
        {
            string? name = names.ElementAtOrDefault(first + i);
            labels[i].Text = name?["Effects/".Length..] ?? "";
            if (name == null || Engine.Resources.Load<ParticleFx>(name) is not { } template)
                continue;

            // What is no part of the ground is meant for the middle of bodies.
            bool isLow = template.Particles.Any(x => x.Shape == ParticleShape.Flat || x.Height != null);
            ParticleFx.FireAndForget(template, Node, Node.ToWorldPoint(Place(i) + new Vector3(0, isLow ? 0 : 1.6f, 0)),
                limitLifetime: Seconds / 2);
        }
    }

    private Vector3 Place(int index) => new Vector3(index % Columns - (Columns - 1) / 2f, 0, (Rows - 1) / 2f - index / Columns) * Distance;
}
