/*
 * Builds creature and battle descriptions for tests out of the loaded game data. MakeCreature
 * gives the members of a team, and Make puts two teams into a battle and fills in what its type
 * needs. The static data and the server's map must be there before Make is called.
 */
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace BattleBed;

/// <summary>Battles of every kind against a given team. What each is about is the first thing of its kind in the game data.</summary>
public static class SampleBattles
{
    private const int GoneFromMap = -1;

    public static BattleCreatureDesc MakeCreature(CreatureData species, int level)
    {
        // The level is held between 1 and the number of entries in BattlePower, so a species
        // without entries makes Clamp throw.
        const int own = BattleCreatureExtensions.AtCreatureLevel;
        return species.ToBattleDesc(Math.Clamp(level, 1, species.BattlePower.Length), stars: 0, own, own, own);
    }

    public static BattleDesc Make(BattleType type, BattleCreatureDesc[] mine, BattleCreatureDesc[] theirs)
    {
        var data = StaticData.S;
        var battle = BattleDesc.OfPlayer(type);
        (battle.PlayerCreatures, battle.PlayerBattlePower) = (mine, mine.Sum(static x => x.CurrentBattlePower));
        (battle.EnemyCreatures, battle.EnemyBattlePower) = (theirs, theirs.Sum(static x => x.CurrentBattlePower));
        // An empty enemy team fails here, while an empty team of one's own merely sums to a power
        // of 0.
        battle.EnemyLevel = theirs.Max(static x => x.Level);
        if (type is BattleType.Arena or BattleType.Duel or BattleType.GladiatorArena or BattleType.EnemyAssault or BattleType.ChaosDungeon or BattleType.Debug)
        {
            battle.EnemyName = DataProtection.Encrypt("Maribel");
            battle.EnemyCharacterId = data.Characters.Values.Last(static x => x.AvailableToPlayer).DataId;
        }
        else
        {
            // The middle creature leads: index 1 of three, 2 of four. The mark is set in the
            // caller's array, so a team that is used again keeps it.
            theirs[theirs.Length / 2].IsLeader = true;
        }

        battle.MapItem = new MapItemDesc(ServerMap.S.AllQuads.First().Id, GoneFromMap);
        // The boss is the same middle creature that was marked as leader above.
        battle.BossDataId = type == BattleType.Amulet ? theirs[theirs.Length / 2].DataRef : null;
        battle.BossBattleDataId = type == BattleType.BossBattle ? data.Bosses.Keys.Min() : null;
        // The type is spelled out because a bare default would be null here, not the enum's zero
        // value.
        battle.POIType = type == BattleType.PointOfInterestBossBattle ? default(PointOfInterestType) : null;
        battle.MineShaftDataId = type == BattleType.MineShaftCapture ? data.MineShafts.Keys.Min() : null;
        if (type != BattleType.Mission)
            return battle;
        // Campaigns without a battle mission drop out, so the first pair always holds a mission
        // together with its own campaign.
        var (campaign, mission) = data.Campaigns.Values.SelectMany(static x => x.Missions.OfType<BattleMissionData>(), static (x, m) => (x, m)).First();
        battle.CampaignType = CampaignTypes.Battle;
        battle.Mission = new MissionDesc(campaign.DataId, mission.DataId);
        return battle;
    }
}
