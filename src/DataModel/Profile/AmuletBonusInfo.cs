/*
 * Stores the counter that decides an amulet bonus: IsBonusActive is true while it is above 0.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("363d17c4-fdbe-453e-9864-e6052f7929ad")]
public class AmuletBonusInfo : IBinSerializable
{
    public int ActivityCounter { get; set; }
}
