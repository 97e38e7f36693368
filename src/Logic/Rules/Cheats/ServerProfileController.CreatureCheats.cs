/*
 * Edits the player's creature collection for test commands whose arguments arrive as raw strings.
 * Counts are changed on a list copied from the profile, which then replaces the old one, and the
 * battle team is cleaned to match. Another command clears one creature's stars. Every path that
 * changes something ends by saving and announcing the Collection part.
 */
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>Without a species and a number the collection is emptied; species 0 stands for all.</summary>
    private async Task ChangeCreaturesAsync(string[] parts)
    {
        // One lone argument is still fewer than two, so it empties the collection as well.
        var collection = ServerProfile.S.Collection;
        if (parts.Length < 2)
        {
            collection.Creatures = [];
            SetTeamByType(BattleTeamType.Arena, null);
        }
        else
        {
            long id = ParseId(parts[0]);
            int delta = ParseInt(parts[1]);
            var species = id == 0 ? StaticData.S.Creatures.AvailableToPlayer().ToArray() : [StaticData.S.Creatures[id]];
            var creatures = collection.Creatures.ToList();
            foreach (var data in species)
                ChangeCreature(creatures, data, delta);
            collection.Creatures = [.. creatures];
            // Runs after the new list is in place, so a team slot whose creature has just been
            // removed becomes 0.
            collection.BattleTeam = Array.ConvertAll(collection.BattleTeam, x => collection.GetCreature(x) == null ? 0 : x);
            UpdateCreaturesBasicAbilities();
        }

        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Collection);
    }

    /// <summary>
    /// A missing species starts at its base level, and both counts stop at 0: a count of 5 with
    /// delta -8 gives 0, and the entry is removed. A species that was missing and gets a negative
    /// delta is added, may join the team and is removed again, which is why the caller cleans the
    /// team afterwards.
    /// </summary>
    private void ChangeCreature(List<CollectedCreatureInfo> creatures, CreatureData data, int delta)
    {
        var creature = creatures.Find(x => x.DataRef == data.DataId);
        if (creature == null)
            creatures.Add(creature = new CollectedCreatureInfo { DataRef = data.DataId, Level = data.BaseLevel });
        creature.Count = Math.Max(0, creature.Count + delta);
        creature.CaughtByHandCount = Math.Max(0, creature.CaughtByHandCount + delta);
        if (creature.CollectionState != CreatureCollectionState.Collected)
        {
            creature.CollectionState = CreatureCollectionState.Collected;
            TryAddCreatureToTeam(BattleTeamType.Arena, data.DataId);
        }

        if (creature.Count == 0)
            creatures.Remove(creature);
    }

    private static async Task ResetCreatureStarsAsync(string[] parts)
    {
        if (parts.Length != 1)
        {
            Log.LogError("Invalid arguments!");
            return;
        }

        long id = ParseId(parts[0]);
        if (ServerProfile.S.Collection.GetCreature(id) is not { } creature)
        {
            Log.LogError($"Creature with id #{id} was not found in player collection!");
            return;
        }

        creature.Stars = 0;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Collection);
        Log.Log($"Creature {id} star rating was successfully reset");
    }
}
