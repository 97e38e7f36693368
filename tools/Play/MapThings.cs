using OrvikClient.Map;

namespace Play;

/// <summary>What stands on the map, as scripts name it: by the kind of its view, such as Creature, Chest or PointOfInterest.</summary>
internal static class MapThings
{
    private const string Ending = "MapView";

    /// <exception cref="ScriptException">The player is elsewhere.</exception>
    public static Map3D Town => Map3D.S ?? throw new ScriptException("the map is not there");

    public static string KindOf(PlacePoint place) => place.GetView<IMapItemView>()?.GetType().Name.Replace(Ending, "", StringComparison.Ordinal) ?? "";

    /// <summary>Those that can be seen, the nearest first.</summary>
    public static IEnumerable<PlacePoint> All() => Engine.Current.Scenes.FindAll<PlaceView>()
        .Select(x => x.Point!)
        .Where(x => x.IsViewCreated)
        .OrderBy(DistanceTo);

    public static float DistanceTo(PlacePoint place) => Vector3.Distance(place.WorldPos, MapPlaceManager.PlayerPos);

    public static PlacePoint Nearest(string kind) => All().FirstOrDefault(x => KindOf(x) == kind)
        ?? throw new ScriptException($"there is no {kind} in sight; there are {string.Join(", ", All().Select(KindOf).Distinct())}");
}
