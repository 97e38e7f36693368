/*
 * Decides whether a point of interest can be used now and puts it on cooldown after use. The
 * operations for chests and clickable items call the finder first and then, once rewards are
 * drawn, StartCooldown. That order matters, since the cooldown written by the second is what the
 * first tests.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>A place that gives something of this kind now; otherwise the log tells why not.</summary>
    private static (MapPointOfInterestInfo Place, MapPointOfInterestData Data)? FindReadyPointOfInterest(
        MapItemDesc desc, PointOfInterestLogicalType type, string name)
    {
        if (ServerMap.S.GetExistingQuad(desc.quadId) is not { } quad)
            return Refused($"Quad not found {desc}");
        if (quad.Dynamic.PointsOfInterest.Find(x => x.Id == desc.itemId) is not { } place)
            return Refused($"POI not found {desc}");
        if (StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true) is not { } data)
            return Refused($"POI data for type {place.Type} was not found");
        if (data.LogicalType != type)
            return Refused($"Logical error - wrong POI logical type {data.LogicalType}");
        // The end moment itself counts as ready: with an end at 1000 ticks, 999 is refused and
        // 1000 passes.
        if (GameplayTime.UtcTicks < place.CooldownEndTimeUTC)
            return Refused($"{name} {place} cooldown is not yet finished!");
        return (place, data);

        static (MapPointOfInterestInfo, MapPointOfInterestData)? Refused(string reason) =>
            Refuse<(MapPointOfInterestInfo, MapPointOfInterestData)?>(reason);
    }

    /// <summary>
    /// Changes the place in memory only; the callers go on to OpenAsync, which flags the map as
    /// unsaved. A cooldown of 300 seconds ends 3,000,000,000 ticks from now.
    /// </summary>
    private static void StartCooldown(MapPointOfInterestInfo place, MapPointOfInterestData data)
    {
        place.CooldownEndTimeUTC = GameplayTime.UtcTicks + DataTime.Seconds(data.CooldownSeconds).Ticks;
        place.Boss = null;
    }
}
