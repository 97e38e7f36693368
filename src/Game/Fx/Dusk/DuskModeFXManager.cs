/*
 * Keeps a 3 by 3 block of pooled emitters around the point that the camera looks at. OnStart
 * builds the pool and subscribes to changes of quality and map mode, which reach IsActive through
 * UpdateState. While it is enabled, OnUpdate works out the centre cell and lets Surround fill and
 * trim the block when that changes.
 */
using OrvikClient.Helpers;
using OrvikClient.Map;

namespace OrvikClient.Fx;

/// <summary>Sparks in the air of the stone world, wherever the camera looks: an emitter in each of nine squares that go with the view.</summary>
public sealed class DuskModeFXManager : Component
{
    private const float step = 100;
    private const int cellRadius = 1;

    private readonly Camera activeCamera;
    private readonly SceneObject? prefab;

    private readonly Dictionary<(int X, int Z), SceneObject> emitters = [];
    private readonly List<(int X, int Z)> toRemove = [];

    private ObjectPool? simplePool;
    private (int X, int Z)? curCell;

    public new bool IsActive
    {
        get => Enabled;
        set
        {
            if (Enabled == value)
                return;
            Enabled = value;
            // Null equals no cell, so the first update after switching on fills the block even if
            // the camera has not moved.
            curCell = null;
            if (!value)
                Clear();
        }
    }

    public void UpdateState() =>
        IsActive = GlobalGpuSettingsController.Quality != EQualitySettingsPreset.Low && MapLocationController.S?.IsDuskMap == true;

    protected override void OnStart()
    {
        if (prefab == null)
        {
            Enabled = false;
            return;
        }

        simplePool = new ObjectPool(prefab, Owner);
        GlobalGpuSettingsController.OnQualityChanged += OnQualityChanged;
        MapLocationController.S?.OnMapModeChanged += OnMapModeChanged;
        UpdateState();
    }

    protected override void OnUpdate()
    {
        var eye = activeCamera.Node.Position;
        // The point as far along the view as the eye is high, so a higher camera looks further
        // ahead.
        var seen = eye + activeCamera.Node.Forward * eye.Y;
        // Floor keeps the cells even across zero: -20 / 100 gives cell -1, where a plain cast
        // would give 0.
        var cell = ((int)MathF.Floor(seen.X / step), (int)MathF.Floor(seen.Z / step));
        if (cell == curCell)
            return;
        curCell = cell;
        Surround(cell, eye.Y);
    }

    protected override void OnDestroy()
    {
        // Without a prefab nothing was subscribed and no emitter taken; removing an absent handler
        // does nothing, and Clear finds no cells.
        GlobalGpuSettingsController.OnQualityChanged -= OnQualityChanged;
        MapLocationController.S?.OnMapModeChanged -= OnMapModeChanged;
        Clear();
    }

    private void Surround((int X, int Z) center, float height)
    {
        for (int x = center.X - cellRadius; x <= center.X + cellRadius; x++)
        {
            for (int z = center.Z - cellRadius; z <= center.Z + cellRadius; z++)
            {
                if (emitters.ContainsKey((x, z)))
                    continue;
                var emitter = emitters[(x, z)] = simplePool!.LockObj();
                // The middle of the cell: X = 2 gives 250. The height is that of the eye at this
                // moment and stays until the cell is left.
                emitter.Node.Position = new Vector3((x + 0.5f) * step, height, (z + 0.5f) * step);
                emitter.Node.Rotation = Rotation.FromEuler(90, 0, 0);
                emitter.SetActive(true);
            }
        }

        // Collected first, because Remove changes emitters. A move by one cell along X adds three
        // cells and removes three.
        toRemove.AddRange(emitters.Keys.Where(x => Math.Abs(x.X - center.X) > cellRadius || Math.Abs(x.Z - center.Z) > cellRadius));
        foreach (var cell in toRemove)
            Remove(cell);
        toRemove.Clear();
    }

    private void Remove((int X, int Z) cell)
    {
        emitters.Remove(cell, out var emitter);
        simplePool!.UnlockObj(emitter);
        emitter!.SetActive(false);
    }

    private void Clear()
    {
        foreach (var cell in emitters.Keys.ToArray())
            Remove(cell);
    }

    private void OnQualityChanged(EQualitySettingsPreset quality) => UpdateState();

    private void OnMapModeChanged(MapGameMode mode) => UpdateState();
}
