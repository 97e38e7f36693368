namespace SceneEngine;

/// <summary>
/// Moves between named states as conditions on its values come true, and plays each state's clip on the <see cref="ClipPlayer"/> beside it.
/// States and ways are added once, by the code that knows the creature; the first state added is the first to be in.
/// </summary>
public sealed class StateMachine : Component
{
    private readonly Dictionary<string, int> values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, State> states = new(StringComparer.Ordinal);
    private readonly List<Way> ways = [];
    private State? current;
    private State? first;

    /// <summary>The name of the state it is in; empty before the first frame.</summary>
    public string Current => current?.Name ?? "";

    /// <summary>Seconds spent in the current state.</summary>
    public float StateTime { get; private set; }

    /// <summary>How fast the clips run.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How long one state's pose blends into the next.</summary>
    public float FadeSeconds { get; set; } = 0.3f;

    public void SetBool(string name, bool value) => values[name] = value ? 1 : 0;

    public bool GetBool(string name) => values.GetValueOrDefault(name) != 0;

    public void SetInt(string name, int value) => values[name] = value;

    public int GetInt(string name) => values.GetValueOrDefault(name);

    public StateMachine AddState(string name, string? clip = null, StateBehaviour? behaviour = null)
    {
        states[name] = new State(name, clip, behaviour);
        first ??= states[name];
        return this;
    }

    /// <summary>A way that is taken as soon as its condition holds; the first added wins.</summary>
    /// <param name="from">The state it leads out of; null for all.</param>
    public StateMachine AddWay(string? from, string to, Func<StateMachine, bool> condition)
    {
        ways.Add(new Way(from, states[to], condition));
        return this;
    }

    /// <summary>Enters a state at once, whatever the ways say.</summary>
    public void Go(string name) => Enter(states[name]);

    protected internal override void OnUpdate()
    {
        if (current == null)
        {
            if (first != null)
                Enter(first);
            return;
        }

        StateTime += Frame.Delta;
        foreach (var way in ways)
        {
            if ((way.From == null || way.From == current.Name) && way.To != current && way.Condition(this))
            {
                Enter(way.To);
                return;
            }
        }

        current.Behaviour?.OnUpdate(this);
        if (GetComponent<ClipPlayer>() is { } player)
            player.Speed = Speed;
    }

    private void Enter(State next)
    {
        current?.Behaviour?.OnExit(this);
        current = next;
        StateTime = 0;
        if (next.Clip != null)
            GetComponent<ClipPlayer>()?.CrossFade(next.Clip, FadeSeconds, Speed);
        next.Behaviour?.OnEnter(this);
    }

    private sealed record State(string Name, string? Clip, StateBehaviour? Behaviour);

    private sealed record Way(string? From, State To, Func<StateMachine, bool> Condition);
}
