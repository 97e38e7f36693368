using System.Collections;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// What stands on the map belongs to groups, and each group follows a rule of the game data.
public sealed partial class ServerProfileController
{
    /// <summary>Brings the quads' groups up to date; true when something has changed. The caller saves and announces the map.</summary>
    private bool UpdateAllGroups(IEnumerable<MapQuad> quads)
    {
        var pass = new GroupsPass(gameplayLogic, nearGroupsUpdateEnabled);
        bool hasChanged = false;
        foreach (var quad in quads)
            hasChanged |= UpdateGroupsForQuad(quad, pass);
        return hasChanged;
    }

    private bool UpdateGroupsForQuad(MapQuad quad, GroupsPass pass)
    {
        var content = quad.Dynamic;
        var free = new FreePoints(quad, rnd);
        var groups = content.Groups;
        var over = groups.FindAll(x => IsOver(x, quad, pass));
        over.ForEach(x => RemoveGroup(quad, x));
        bool hasChanged = over.Count > 0;

        foreach (var boss in content.Bosses)
            UpdateBossTeam(boss, pass.Player);
        foreach (var mineShaft in content.MineShafts)
            UpdateMineShaftTeam(mineShaft, pass.Player);

        foreach (var group in groups)
        {
            if (pass.FindRule(group) is { } rule && rule.IsVisibleByLevel(pass.Level))
                hasChanged |= Refill(quad, group, rule, pass, free);
        }

        foreach (var rule in pass.Rules.Values)
        {
            var group = FindGroup(groups, rule);
            if (rule.IsVisibleByLevel(pass.Level) && (group == null || !pass.IsVisible(group)))
                hasChanged |= Open(quad, group, rule, pass, free);
        }

        return hasChanged;
    }

    /// <summary>Chests stay until their rule itself is gone, so that opened ones don't come back too soon.</summary>
    private static bool IsOver(MapGroupInfo group, MapQuad quad, GroupsPass pass)
    {
        if (pass.FindRule(group) is not { } rule)
            return true;
        if (rule.Type == GroupContentType.Chests)
            return false;
        return !pass.IsVisible(group) || !rule.IsVisibleByLevel(pass.Level) || HasPlayerLeft();

        bool HasPlayerLeft() =>
            pass.IsNearEnabled
            && rule.GenerationType == GroupGenerationType.NearPlayer
            && (!pass.IsPlayerIn(quad)
                || group.SpawnPosition.DistanceTo(pass.PlayerPosition.GetValueOrDefault()) > StaticData.S.Settings.NearGroupMaxDistance);
    }

    /// <summary>Mine shafts that work for the player outlast their group.</summary>
    private static void RemoveGroup(MapQuad quad, MapGroupInfo group)
    {
        RemoveCreatures(quad, IsOwn);
        RemoveChests(quad, IsOwn);
        RemoveDuelists(quad, IsOwn);
        RemoveClickableItems(quad, IsOwn);
        RemoveBosses(quad, IsOwn);
        RemoveContractGivers(quad, IsOwn);
        RemoveMineShafts(quad, x => IsOwn(x) && x.State is not (MineShaftStates.Active or MineShaftStates.PendingRemoval));
        quad.Dynamic.Groups.Remove(group);

        bool IsOwn(MapItemInfo x) => x.GroupId == group.Id;
    }

    private bool Refill(MapQuad quad, MapGroupInfo group, MapGroupData rule, GroupsPass pass, FreePoints free)
    {
        if (rule.Type == GroupContentType.Chests || rule.MinPointCount <= 0 || !pass.IsVisible(group))
            return false;
        int missing = Math.Min(rule.MinPointCount, rule.PointCount) - ItemsOf(quad, rule.Type).Cast<MapItemInfo>().Count(x => x.GroupId == group.Id);
        return missing > 0 && Place(quad, group, rule, missing, pass, free);
    }

    private static MapGroupInfo? FindGroup(List<MapGroupInfo> groups, MapGroupData rule)
    {
        foreach (var group in groups)
        {
            if (group.DataRef == rule.DataId)
                return group;
        }

        return null;
    }

    private bool Open(MapQuad quad, MapGroupInfo? group, MapGroupData rule, GroupsPass pass, FreePoints free)
    {
        if (pass.FindPeriod(rule) is not { } period || (rule.GenerationType == GroupGenerationType.NearPlayer && !pass.IsPlayerIn(quad)))
            return false;

        if (group == null)
            quad.Dynamic.Groups.Add(group = new MapGroupInfo { Id = ServerMap.S.GetNextId(), DataRef = rule.DataId, GenerationType = rule.GenerationType });
        group.StartedAtUTC = (pass.Now.Date + period.Start).Ticks;
        group.FinishedAtUTC = (pass.Now.Date + period.End).Ticks;
        if (rule.GenerationType == GroupGenerationType.NearPlayer)
            group.SpawnPosition = pass.PlayerPosition.GetValueOrDefault();

        int present = rule.Type == GroupContentType.Chests ? CloseChests(quad, group, rule) : 0;
        Place(quad, group, rule, rule.PointCount - present, pass, free);
        return true;
    }

    /// <summary>
    /// The group's chests are filled again, each opened one with the luck of a new chest, and those beyond the limit go. Returns how many there are.
    /// </summary>
    private int CloseChests(MapQuad quad, MapGroupInfo group, MapGroupData rule)
    {
        var chests = quad.Dynamic.Chests.FindAll(x => x.GroupId == group.Id);
        foreach (var chest in chests.Where(x => x.IsOpened))
        {
            chest.IsOpened = false;
            chest.DataRef = rule.Items?.RandomItem(rnd)?.DataRef ?? chest.DataRef;
        }

        return chests.Count - RemoveChests(quad, chests.Skip(rule.PointCount).Contains);
    }

    /// <summary>Puts up to so many things on free points; false when nothing was put anywhere.</summary>
    private bool Place(MapQuad quad, MapGroupInfo group, MapGroupData rule, int count, GroupsPass pass, FreePoints free)
    {
        PlayerRing? ring = null;
        if (rule.GenerationType == GroupGenerationType.NearPlayer)
        {
            if (!pass.IsPlayerIn(quad))
                return false;
            ring = new PlayerRing(
                pass.PlayerPosition.GetValueOrDefault(), quad.Position, rule.MinDistanceFromPlayer, rule.MaxDistanceFromPlayer);
        }

        var items = ItemsOf(quad, rule.Type);
        int before = items.Count;
        for (int i = 0; i < count; i++)
        {
            // The client finds out who a duelist is.
            long dataRef = 0;
            if (rule.Type != GroupContentType.Duelists)
            {
                if (rule.Items?.RandomItem(rnd) is not { } chosen)
                    continue;
                dataRef = chosen.DataRef;
            }

            if (!free.TryTake(ring, out int point))
                break;
            var item = CreateItem(rule);
            item.Id = ServerMap.S.GetNextId();
            item.DataRef = dataRef;
            item.GroupId = group.Id;
            item.QuadId = quad.Id;
            item.PositionIndex = point;
            item.Position = quad.Static.Points[point];
            Prepare(item, pass);
            items.Add(item);
        }

        return items.Count > before;
    }

    private static MapItemInfo CreateItem(MapGroupData rule) => rule.Type switch
    {
        GroupContentType.Creatures => new MapCreatureInfo { Mode = rule.CreatureMode },
        GroupContentType.Chests => new MapChestInfo(),
        GroupContentType.Duelists => new MapDuelistInfo(),
        GroupContentType.ClickableItems => new MapClickableItemInfo(),
        GroupContentType.Bosses => new MapBossInfo(),
        GroupContentType.ContractGivers => new MapContractGiverInfo(),
        GroupContentType.MineShafts => new MapMineShaftInfo(),
        _ => throw new NotSupportedException($"groupData.Type not supported: {rule.Type}"),
    };

    private static IList ItemsOf(MapQuad quad, GroupContentType type)
    {
        var content = quad.Dynamic;
        return type switch
        {
            GroupContentType.Creatures => content.Creatures,
            GroupContentType.Chests => content.Chests,
            GroupContentType.Duelists => content.Duelists,
            GroupContentType.ClickableItems => content.ClickableItems,
            GroupContentType.Bosses => content.Bosses,
            GroupContentType.ContractGivers => content.ContractGivers,
            GroupContentType.MineShafts => content.MineShafts,
            _ => throw new NotSupportedException($"groupData.Type not supported: {type}"),
        };
    }

    private void Prepare(MapItemInfo item, GroupsPass pass)
    {
        if (item is MapBossInfo boss)
            UpdateBossTeam(boss, pass.Player);
        else if (item is MapMineShaftInfo mineShaft)
            UpdateMineShaftTeam(mineShaft, pass.Player);
        else if (item is MapContractGiverInfo giver)
            GenerateContractGiverContract(giver);
    }
}
