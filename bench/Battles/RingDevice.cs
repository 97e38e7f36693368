/*
 * Turns stars on and lets the game's own settings pick the random creature for a mine shaft
 * battle, out of the creatures filtered with no arena modifier.
 */
using OrvikClient.Data;
using RuvAzor.Host;
using TestBed;

namespace Bench.Battles;

/// <summary>A device whose game says who may stand against whom.</summary>
internal sealed class RingDevice : MemorySystemData
{
    public RingDevice() => UsesStars = true;

    public override long GetMineShaftBattleRandomSuitableCreatureId(Random random, long sourceCreatureDataRef, List<long> exceptionIdsList) =>
        GlobalSettings.S.MineShaftsBattleParameters.GetRandomSuitableCreatureId(
            random, sourceCreatureDataRef, exceptionIdsList, StaticData.S.FilteredCreaturesByArenaModifier(null));
}
