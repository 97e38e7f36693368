using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("14e3390f-abbd-4216-9ff3-fc4f10ad5120")]
public class ProfileProgress
{
    public Dictionary<ResourceType, ProfileResourceInfo> Resources { get; set; } = [];

    public int Level { get; set; }

    public int HighestRating { get; set; }

    public int RewardedVideoCount { get; set; }

    public long RewardedVideoTimeUTC { get; set; }

    public long EnergyRestoreVideoCount { get; set; }

    public long EnergyRestoreVideoTimeUTC { get; set; }

    public long LastDailyBonusUTC { get; set; }

    public int NextDailyBonusIndex { get; set; }

    public long VIPModeNextBonusUTC { get; set; }

    public long AdsLimitsLastVideoAdViewUTC { get; set; }

    public long AdsLimitEndTimeUtc { get; set; }

    public float[] Upgrades { get; set; } = [];

    public int ArenaWins { get; set; }

    public int ArenaLoses { get; set; }

    public int SequentialArenaVictories { get; set; }

    public int DuelWins { get; set; }

    public int DuelLosses { get; set; }

    public int SequentialDuelVictories { get; set; }

    public int GladiatorArenaWins { get; set; }

    public int GladiatorArenaLosses { get; set; }

    public int SequentialGladiatorArenaVictories { get; set; }

    public List<long> SequentialGladiatorArenaUnavailableCreaturesList { get; set; } = [];

    public int EnemyAssaultWins { get; set; }

    public int EnemyAssaultLosses { get; set; }

    public int CampaignWins { get; set; }

    public int CampaignLoses { get; set; }

    public int BossBattleWins { get; set; }

    public int BossBattleLosses { get; set; }

    public int POIBossBattleWins { get; set; }

    public int POIBossBattleLosses { get; set; }

    public int MapCatchWins { get; set; }

    public int MapCatchLoses { get; set; }

    public int POIMapCatchWins { get; set; }

    public int POIMapCatchLoses { get; set; }

    public int CampaignCatchWins { get; set; }

    public int CampaignCatchLoses { get; set; }

    public int NumChestsOpened { get; set; }

    public int NumPOIChestsOpened { get; set; }

    public int NumClickableItemsObtained { get; set; }

    public int NumPOIClickableItemsObtained { get; set; }

    public int ExorcismGlobalEventIteration { get; set; }

    public int ExorcismGlobalEventCounter { get; set; }
}
