/*
 * Hands out duelists that still need an opponent, stores the battle data made for them and takes
 * away those that can't have one, saving the map after each change.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public MapDuelistInfo? GetQuadDuelistWithoutBattleData() => ServerMap.S.GetQuadDuelistWithoutBattleData();

    public void SetDuelistBattleData(MapDuelistInfo duelist, FullDuelistBattleData battleData)
    {
        duelist.BattleData = battleData;
        SaveAndSendMapChanges();
    }

    public void RemoveInvalidDuelist(MapItemDesc mapDuelist)
    {
        if (ServerMap.S.GetExistingQuad(mapDuelist.quadId) is not { } quad)
        {
            Log.LogError($"Quad not found {mapDuelist}");
            return;
        }

        // A count of 0 means that the duelist is already gone, so there is nothing to save or to
        // warn about.
        if (RemoveDuelists(quad, x => x.Id == mapDuelist.itemId) == 0)
            return;
        SaveAndSendMapChanges();
        Log.LogWarning($"Invalid duelist {mapDuelist.itemId} was removed from quad groups");
    }
}
