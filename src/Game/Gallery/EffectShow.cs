using OrvikClient.Fx;

namespace OrvikClient.Gallery;

/// <summary>Effects side by side, each with its name, over and over again.</summary>
public sealed class EffectShow : Component
{
    private readonly List<(ParticleFx Template, Vector3 Place)> shown = [];

    private float untilNext;

    /// <summary>What the names begin with.</summary>
    public string Kind { get; set; } = "";

    public int Columns { get; set; } = 4;

    public float Distance { get; set; } = 9;

    public float Seconds { get; set; } = 2;

    protected override void OnStart()
    {
        string[] names = [.. Engine.Resources.NamesIn("Effects").Where(x => x.StartsWith($"Effects/{Kind}", StringComparison.Ordinal))];
        for (int i = 0; i < names.Length; i++)
        {
            if (Engine.Resources.Load<ParticleFx>(names[i]) is not { } template)
                continue;
            var place = new Vector3((i % Columns - (Columns - 1) / 2f) * Distance, 0, i / Columns * Distance);
            shown.Add((template, place));
            var label = new SceneObject(names[i], Node).AddComponent<TextRenderer>();
            label.Node.LocalPosition = place + new Vector3(0, 0.5f, -Distance / 2.6f);
            (label.Text, label.Size, label.Outline) = (names[i]["Effects/".Length..], Distance / 11, new Color(0.15f, 0.08f, 0.3f));
        }
    }

    protected override void OnUpdate()
    {
        untilNext -= Frame.Delta;
        if (untilNext > 0)
            return;
        untilNext = Seconds;
        foreach (var (template, place) in shown)
            ParticleFx.FireAndForget(template, Node, Node.ToWorldPoint(place + new Vector3(0, 1.5f, 0)), limitLifetime: Seconds);
    }
}
