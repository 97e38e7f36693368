/*
 * Checks each gathering event against the remote game data and the resource table, then the
 * references that lead back to events. An event is joined to its remote entry by DataId, so the
 * same id must stand in both sets of data.
 */
using ContentTool.GameData;

namespace ContentTool.Checks.Rules;

/// <summary>Gathering events ask for resources that fall, and somebody must say when they run.</summary>
public sealed class EventsCanRun : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        foreach (var gathering in data.GatheringEvents)
        {
            if (!content.RemoteData.GameEvents.ContainsKey(gathering.DataId))
                yield return new Fault(gathering, "has no time in the remote game data");
            if (gathering.IsCooperativeEvent && content.RemoteData.Settings.ExorcismGlobalEventGoal < 1)
                yield return new Fault(gathering, "has no goal in the remote game data");
            // An event without StartResources passes; a Count of 5 with a MinInventoryCount of 5
            // does not.
            if (gathering.StartResources is { } start && start.Count <= start.MinInventoryCount)
                yield return new Fault(gathering, "StartResources must bring more than MinInventoryCount");
            if (gathering.Stages.Length == 0)
                yield return new Fault(gathering, "has no stages");
            foreach (var stage in gathering.Stages)
            {
                // The pattern looks at the last entry alone and fails on an empty list, so a stage
                // without resources is reported here.
                if (stage.Resources is not [.., { Conditions.Length: 0 }])
                    yield return new Fault(gathering, "the last choice of a stage must be open to everybody");
                if (stage.Resources.Any(x => x.Amount < 1 || !data.Resources.ContainsKey(x.Type)))
                    yield return new Fault(gathering, "a stage asks for nothing, or for an unknown resource");
                // Comparing with true makes missing rewards a fault as well, since the result is
                // then null.
                if (stage.Rewards?.ItemsList.Any(x => x.Type == stage.MainRewardType) != true)
                    yield return new Fault(gathering, $"a stage does not give its main reward {stage.MainRewardType}");
            }
        }

        // Only the ids are collected from resources and map groups, not their owners, so the fault
        // is pinned to the settings.
        foreach (long id in data.Resources.Values.SelectMany(x => x.EventDataRefs).Concat(data.MapGroups.Values.SelectMany(x => x.EventDataRefs)))
        {
            if (!Array.Exists(data.GatheringEvents, x => x.DataId == id))
                yield return new Fault(data.Settings, $"event {id} does not exist");
        }
    }
}
