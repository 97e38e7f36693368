/*
 * Plans which creatures a bait attracts and when, and puts them on the map as they fall due.
 * CreateBait draws the whole schedule once, when the item is used. UpdateItemCreatures then
 * compares that schedule with the clock on each call, marks what is due as processed and adds
 * creatures through Attract. The bait's InstanceId ties the creatures on the map to their bait.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>
    /// The item's start and end times must be set beforehand, as the schedule is computed from
    /// them. The id comes from a counter kept in the profile: at 7 the bait gets 7 and the counter
    /// moves to 8.
    /// </summary>
    private CatchBaitInfo CreateBait(ConsumableItemInfo item, CatchBaitItemData data) => new()
    {
        InstanceId = ServerProfile.S.Items.NextId++,
        Layer = ServerMap.S.CurrentLayer,
        Position = ServerProfile.S.LastKnownPosition.GetValueOrDefault(),
        Creatures = ChooseBaitCreatures(item, data),
    };

    /// <summary>Spreads the creatures, in any order, over the time that is left after the delay.</summary>
    private CatchBaitItemInfo[] ChooseBaitCreatures(ConsumableItemInfo item, CatchBaitItemData data)
    {
        var creatures = new List<CatchBaitItemInfo>();
        Choose(data.NormalItems, data.NormalItemsSpawnCount, forceSpawn: false);
        Choose(data.MustHaveItems, data.MustHaveItemsSpawnCount, forceSpawn: true);
        // Shuffled before times are given out; otherwise the must-have creatures would all take
        // the last places.
        creatures.Shuffle(rnd);

        double activeSec = TimeSpan.FromTicks(item.EndActionTimeUTC - item.StartActionTimeUTC).TotalSeconds;
        // With 1800 active seconds, a delay of 60 and 4 creatures the step is 435, giving 60, 495,
        // 930 and 1365 seconds; the last comes one step before the end. With no creatures the
        // division is in floating point and does not throw, and the loop is skipped.
        double step = (activeSec - data.DelayTimeSec) / creatures.Count;
        for (int i = 0; i < creatures.Count; i++)
            creatures[i].SpawnTimeUTC = item.StartActionTimeUTC + DataTime.Seconds(data.DelayTimeSec + (i * step)).Ticks;
        return [.. creatures];

        void Choose(RandomItemContainer? species, int count, bool forceSpawn)
        {
            // A missing container or an empty draw ends the loop early, so fewer than count may be
            // chosen.
            for (int i = 0; i < count && species?.RandomItem(rnd) is { } chosen; i++)
                creatures.Add(new CatchBaitItemInfo { SpawnDataRef = chosen.DataRef, ForceSpawn = forceSpawn });
        }
    }

    /// <summary>Lets an active bait attract what is due. The caller saves the map and announces it.</summary>
    private ProfileUpdateFlags UpdateItemCreatures(ConsumableItemInfo item, out bool mapChanged)
    {
        mapChanged = false;
        long now = GameplayTime.UtcTicks;
        if (item.CatchBait is not { } bait
            || bait.Layer != ServerMap.S.CurrentLayer
            || !item.IsActive(now)
            || ServerProfile.S.LastKnownPosition == null
            || StaticData.S.ConsumableItems.FirstOrDefault(item.Type, item.ItemLevel)?.Get<CatchBaitItemData>() is not { } data)
        {
            return ProfileUpdateFlags.None;
        }

        var changes = ProfileUpdateFlags.None;
        int present = ServerMap.S.GlobalCreatures.Count(x => x.CatchBaitUid == bait.InstanceId);
        foreach (var creature in bait.Creatures)
        {
            if (creature.IsProcessed || creature.SpawnTimeUTC > now)
                continue;
            // Marked even when the limit below keeps the creature off the map, so a skipped one
            // does not get a second chance. That alone changes the profile, hence the Items flag
            // without a map change.
            creature.IsProcessed = true;
            changes = ProfileUpdateFlags.Items;
            // The limit is at least 1. With a limit of 3 and 3 present, an ordinary creature is
            // skipped, while a forced one is added and raises the number to 4.
            if (present >= Math.Max(1, data.MaxSpawnCount) && !creature.ForceSpawn)
                continue;
            ServerMap.S.GlobalCreatures.Add(Attract(creature.SpawnDataRef, item, bait, data));
            present++;
            mapChanged = true;
        }

        return changes;
    }

    /// <summary>
    /// Placed around the spot where the bait was laid, not where the player is now, in a random
    /// direction and at a random distance between the two radii. The creature outlasts the bait by
    /// the minutes from the settings.
    /// </summary>
    private MapGlobalCreatureInfo Attract(long species, ConsumableItemInfo item, CatchBaitInfo bait, CatchBaitItemData data)
    {
        var offset = Position2.axisX.GetRotatedDeg(rnd.RandomRange(0f, 360f))
            * new RangeF(data.MinSpawnRadius, data.MaxSpawnRadius).GetRandom(rnd);
        return new MapGlobalCreatureInfo
        {
            Id = ServerMap.S.GetNextId(),
            DataRef = species,
            Position = (bait.Position.ToVector2() + offset).ToGlobal(),
            CatchBaitUid = bait.InstanceId,
            DestroyTimeUTC = item.EndActionTimeUTC + (StaticData.S.Settings.CatchBaitRemainTimeMinutes * TimeSpan.TicksPerMinute),
        };
    }
}
