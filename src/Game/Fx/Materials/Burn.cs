namespace OrvikClient.Fx;

/// <summary>Burns a model away and brings it back, over and over: something to look at. The up and down keys hurry it.</summary>
public sealed class Burn : Component
{
    private const float HoldSeconds = 2;

    private readonly float Speed = 0.5f;
    private readonly Renderer Skin;
    private readonly ParticleFx? FxPrefab;

    private IReadOnlyList<ParticleSystem> particle = [];
    private float value;
    private bool state;
    private float timeWeit = 5;

    protected override void OnStart()
    {
        particle = FxPrefab?.Instantiate(Node).Particles ?? [];
        foreach (var system in particle)
            system.Surface = Skin;
    }

    protected override void OnUpdate()
    {
        timeWeit -= Frame.Delta;
        if (timeWeit > 0)
            return;
        if (Engine.Input.IsHeld(Key.Up) || (value < 1 && !state))
            value += Frame.Delta * Speed;
        if (Engine.Input.IsHeld(Key.Down) || (value > 0 && state))
            value -= Frame.Delta * Speed;
        if (state ? value > 0 : value < 1)
            return;
        state = !state;
        (value, timeWeit) = (Math.Clamp(value, 0, 1), HoldSeconds);
    }

    protected override void OnLateUpdate()
    {
        foreach (var system in particle)
            (system.MaxCount, system.Rate) = ((int)float.Lerp(100, 1000, value * value), (int)((1 - value) * 4000));
        Skin.Material?.Set("_Burn", value);
    }
}
