using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("5cdc4e97-faf0-44c6-9273-65efa222d835")]
public class ProfileBase
{
    public long PlayerId { get; set; }

    public long ServerPlayerId { get; set; }

    public long UpdateTimeUTC { get; set; }

    public int MaxBattlePower { get; set; }

    public string Nickname { get; set; } = "";

    public long NicknameChangingTimeUTC { get; set; }

    public long? CharacterDataRef { get; set; }

    public PlayerAccountType AccountType { get; set; }

    public int SessionsCount { get; set; }

    public long? GameStartTicks { get; set; }

    public int UpdatingGameRewardVersion { get; set; }

    public bool WasUpdatingGameRewardEverReceived { get; set; }

    public List<int> ProcessedNoticeIdsList { get; set; } = [];

    public List<int> ProcessedRewardedNoticeIdsList { get; set; } = [];

    public long[] UnlockedCharacters { get; set; } = [];

    public Dictionary<string, int> StatisticsCounters { get; set; } = [];

    public int DuelistsLeaderboardIteration { get; set; }

    public byte[] DuelistsLeaderboardRewardData { get; set; } = [];

    public int GladiatorArenaIteration { get; set; }

    public byte[] GladiatorArenaRewardData { get; set; } = [];

    public int GlobalLeaderboardIteration { get; set; }

    public byte[] GlobalLeaderboardRewardData { get; set; } = [];

    public long? PetId { get; set; }

    public float IncubationTimeSpendSeconds { get; set; }

    public long LastIncubationTimeUTCTicks { get; set; }

    public long StartIncubationSpeedUpTimeUTCTicks { get; set; }

    public long? LastIncubationEggTypeId { get; set; }
}
