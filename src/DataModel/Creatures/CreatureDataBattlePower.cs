/*
 * One level's row in CreatureData.BattlePower, with a battle power for each star count.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureDataBattlePower : Record
{
    /// <summary>From no star on.</summary>
    public int[] StarsBattlePower { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        StarsBattlePower = f.Int32s(StarsBattlePower) ?? [];
    }
}
