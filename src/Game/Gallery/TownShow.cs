using MapKit;
using OrvikClient.Map;

namespace OrvikClient.Gallery;

/// <summary>A walk through the town: something to judge the map by.</summary>
public sealed class TownShow : Component
{
    private TownRenderer? town;

    public float WalkSpeed { get; set; } = 4;

    protected override void OnStart()
    {
        GeoTypesExtensions.LocalSpaceOffset = TutorialMap.Place.OnPlane;
        town = Owner.AddComponent<TownRenderer>();
        town.Player = Engine.Scenes.Find("walker")?.Node;
        town.Map = MapSource.Open();
        _ = town.Map.LoadAsync(TutorialMap.Place);
    }

    protected override void OnDestroy() => town?.Map?.Dispose();

    protected override void OnUpdate()
    {
        if (town?.Player is { } walker)
            walker.Position += Vector3.UnitZ * (WalkSpeed * Frame.Delta);
    }
}
