/*
 * Checks the entries for places of the real map: one of them must serve as the fallback, and each
 * must point to an existing thing. All faults are pinned to the one settings record, so the
 * message carries the DataId of the place.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>What the places of the real map hold; kinds that no entry names need one for all others.</summary>
public sealed class PlacesHoldKnownThings : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        var settings = data.MapPointsOfInterestSettings;
        if (!settings.Data.PointsOfInterest.Any(x => x.POIKinds.Contains(PointOfInterestType.ANY_UNUSED_TYPE)))
            yield return new Fault(settings, "no entry takes the kinds that are not listed");
        foreach (var place in settings.Data.PointsOfInterest)
        {
            // The logical type chooses the table for EntityId; any type not named here is looked
            // up among the clickable items.
            bool known = place.LogicalType switch
            {
                PointOfInterestLogicalType.BossBattle => data.Bosses.ContainsKey(place.EntityId),
                PointOfInterestLogicalType.Chest => data.Chests.ContainsKey(place.EntityId),
                PointOfInterestLogicalType.CreatureCapture => data.Creatures.ContainsKey(place.EntityId),
                _ => data.ClickableItems.ContainsKey(place.EntityId),
            };
            // The three demands share one message, so a fault does not tell which of them failed.
            if (!known || place.PrefabNames.Length == 0 || place.CooldownSeconds <= 0)
                yield return new Fault(settings, $"place {place.DataId} needs a known EntityId, a prefab and a cooldown");
        }
    }
}
