/*
 * Numbers creature stats from 1; GetBonusPercent rejects Power.
 */
namespace RuvAzor.Data;

public enum CreatureStatsType
{
    Critical = 1,
    Damage = 2,
    Health = 3,
    Resist = 4,
    Armor = 5,
    Power = 6,
}
