using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Lets texts fly up where something happens. It has a <see cref="FlyingNumbersPreset"/> below it for each kind.</summary>
public sealed class FlyingNumbersSpawner : Component
{
    private readonly Node? root;

    [NotCopied]
    private Node? chosenRoot;

    [NotCopied]
    private Dictionary<PresetType, FlyingNumbersPreset>? presets;

    /// <summary>What the texts hang on: an interface element, or a place in the world.</summary>
    public Node Root
    {
        get => chosenRoot ?? root ?? Node;
        set => chosenRoot = value;
    }

    /// <summary>How many fly now.</summary>
    public int Count => Flying.Count();

    private IEnumerable<FlyingText> Flying => Root.Children.Select(x => x.Owner).Where(x => x is { IsDestroyed: false, ActiveSelf: true })
        .Select(x => x.GetComponent<FlyingText>()).OfType<FlyingText>().Where(static x => x.IsFlying);

    private Dictionary<PresetType, FlyingNumbersPreset> Presets => presets ??= FindPresets();

    /// <param name="worldPos">In the 3D world, or a place on the interface with <paramref name="dontConvertPos"/>; the middle of the root without one.</param>
    /// <param name="way">Instead of its preset's direction.</param>
    public void SpawnText(
        PresetType type, string message, SpawnMode mode = SpawnMode.Default, Vector3? worldPos = null, Color? overrideColor = null, float extraScale = 1,
        bool dontConvertPos = false, Vector2? way = null)
    {
        if (mode != SpawnMode.Default && Flying.Any(x => mode == SpawnMode.Single || x.Message == message))
            return;
        var preset = Presets[type];
        if (preset.prefab?.Instantiate(Root) is not { } made)
            return;
        made.MainCamera = Engine.Stage.MainCamera;
        if (Root is RectNode)
            made.Node.LocalPosition = worldPos is not { } place ? Vector3.Zero : dontConvertPos ? place : OnInterface(place);
        else
            made.Node.Position = worldPos ?? Vector3.Zero;
        made.Init(message, preset, overrideColor, extraScale, way);
    }

    protected override void OnStart()
    {
        foreach (var preset in Presets.Values)
            preset.prefab?.Owner.SetActive(false);
    }

    private Dictionary<PresetType, FlyingNumbersPreset> FindPresets()
    {
        var found = new Dictionary<PresetType, FlyingNumbersPreset>();
        foreach (var preset in Owner.GetComponentsInChildren<FlyingNumbersPreset>(includeInactive: true))
        {
            if (!found.TryAdd(preset.type, preset))
                DebugEx.DefaultLog.LogWarning($"{this}: there are two presets of type {preset.type}");
        }

        return found;
    }

    /// <summary>Where a point of the world is seen, in the root's own space.</summary>
    private Vector3 OnInterface(Vector3 place)
    {
        if (Engine.Stage.MainCamera is not { } camera || Root.Owner.GetCanvas() is not { } canvas)
            return Vector3.Zero;
        var seen = canvas.FromPixels(camera.WorldToScreen(place).ToXY());
        return Root.ToLocalPoint(new Vector3(seen, Root.Position.Z)) with { Z = 0 };
    }
}
