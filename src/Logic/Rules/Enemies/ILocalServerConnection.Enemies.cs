using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>The player's strongest creatures, the strongest first.</summary>
    void GetPlayerCollectionTopCreaturesData(out List<PlayerCreatureData> topCreaturesData, int limit);

    /// <summary>Trains a creature until it has about the power that is asked for.</summary>
    GeneratedEnemyData GenerateEnemyData(
        long creatureDataRef, bool isLeader, float scale, int desiredBattlePower, bool allowStars, out int battlePower);

    /// <summary>Gives a boss its team, if it has none yet.</summary>
    void UpdateBossTeam(MapBossInfo info);

    /// <summary>Gives a mine shaft its defenders, if it needs some.</summary>
    void UpdateMineShaftTeam(MapMineShaftInfo info);

    /// <summary>The nearest duelist in sight that still needs an opponent.</summary>
    MapDuelistInfo? GetQuadDuelistWithoutBattleData();

    void SetDuelistBattleData(MapDuelistInfo duelist, FullDuelistBattleData battleData);

    /// <summary>Takes a duelist off the map for whom there is no opponent.</summary>
    void RemoveInvalidDuelist(MapItemDesc mapDuelist);
}
