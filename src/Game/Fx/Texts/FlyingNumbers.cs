using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>The scene's own <see cref="FlyingNumbersSpawner"/>, within reach of everything that happens there.</summary>
public sealed class FlyingNumbers : Singleton<FlyingNumbers>
{
    private FlyingNumbersSpawner spawner;

    public Node Root
    {
        get => spawner.Root;
        set => spawner.Root = value;
    }

    /// <summary>Some are still to be read.</summary>
    public bool HasTexts => spawner.Count > 0;

    public void SpawnText(PresetType type, string message, Vector3 worldPos, float extraScale = 1) =>
        spawner.SpawnText(type, message, worldPos: worldPos, extraScale: extraScale);

    /// <param name="way">Where it flies on the screen, whatever its kind does.</param>
    public void SpawnText(PresetType type, string message, Vector3 worldPos, Color? overrideColor, float extraScale = 1, Vector2? way = null) =>
        spawner.SpawnText(type, message, worldPos: worldPos, overrideColor: overrideColor, extraScale: extraScale, way: way);

    protected override void OnCreate()
    {
        base.OnCreate();
        spawner = Owner.GetExistingComponent<FlyingNumbersSpawner>()!;
    }
}
