/*
 * Wraps an amulet bonus that may be null; IsBonusActive accepts that null and answers false.
 */
namespace RuvAzor.Data;

public class TryActivateAmuletBonusRes : IServerResponse
{
    public AmuletBonusInfo? AmuletBonus { get; set; }
}
