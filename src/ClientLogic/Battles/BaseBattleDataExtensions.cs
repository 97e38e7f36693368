/*
 * Makes a BattleDesc from another player's data: BattleDesc.OfPlayer gives the player's half from
 * the current client profile, and the unpacked team and the data's own fields give the enemy's.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

public static class BaseBattleDataExtensions
{
    /// <summary>A battle of the player's team against another player's.</summary>
    public static BattleDesc ToBattleDesc<T>(this FullBattleData<T> data, BattleType battleType)
        where T : BaseBattleData, new()
    {
        // A small team is packed with empty places.
        var enemies = (ProfilePackedDataHelper.Deserialize<CollectedCreatureInfo?[]>(data.Team_Data) ?? [])
            .OfType<CollectedCreatureInfo>()
            .Select(x => x.ToBattleDesc())
            .ToArray();
        var battle = BattleDesc.OfPlayer(battleType);
        battle.EnemyName = data.BaseBattleData.Nickname;
        battle.EnemyLevel = data.Level;
        battle.EnemyCharacterId = data.BaseBattleData.Character_Data_Id;
        // Null means that there is no team, whether nothing was packed or only empty places. The
        // power is then 0, the sum of an empty array.
        battle.EnemyCreatures = enemies.Length > 0 ? enemies : null;
        battle.EnemyBattlePower = enemies.Sum(x => x.CurrentBattlePower);
        return battle;
    }
}
