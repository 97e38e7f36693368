using ContentTool.GameData;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;

namespace ContentTool.Checks.Rules;

/// <summary>Every hostile team has one to three known species and at most one leader, who stands first.</summary>
public sealed class TeamsCanFight : IContentCheck
{
    private const int MostCreatures = 3;

    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        foreach (var (record, team) in content.Data.Bosses.Values.Select(x => ((object)x, x.EnemyTeam))
            .Concat(content.FindAll<BattleMissionData>().Select(x => (x.Record, x.Item.EnemyTeam))))
        {
            if (team.Length is < 1 or > MostCreatures)
                yield return new Fault(record, $"a team of {team.Length} can't fight");
            if (team.Skip(1).Any(x => x.IsLeader))
                yield return new Fault(record, "a leader must stand first");
            foreach (var member in team)
            {
                if (!content.Data.Creatures.ContainsKey(member.DataRef))
                    yield return new Fault(record, $"species {member.DataRef} does not exist");
                if (member.Scale <= 0)
                    yield return new Fault(record, "a creature of scale 0 can't be seen");
            }
        }

        foreach (var (record, monster) in content.FindAll<GatheringBattleMonsterData>())
        {
            if (!content.Data.Creatures.ContainsKey(monster.DataRef) || monster.Level < 1)
                yield return new Fault(record, $"species {monster.DataRef} of level {monster.Level} can't fight");
        }
    }
}
