using SceneEngine;

namespace EngineTests.Objects;

/// <summary>Writes down its callbacks.</summary>
public sealed class Recorder : Component
{
    private readonly List<string> calls = [];

    public string Text => string.Join(' ', calls);

    protected override void OnCreate() => calls.Add("create");

    protected override void OnEnable() => calls.Add("enable");

    protected override void OnStart() => calls.Add("start");

    protected override void OnUpdate() => calls.Add("update");

    protected override void OnLateUpdate() => calls.Add("late");

    protected override void OnDisable() => calls.Add("disable");

    protected override void OnDestroy() => calls.Add("destroy");
}
