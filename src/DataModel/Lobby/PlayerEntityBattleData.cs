/*
 * Adds only its own serialization id to what BaseBattleData holds.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("2329cd4c-2c15-426f-86d5-dddc24c1d6b3")]
public class PlayerEntityBattleData : BaseBattleData;
