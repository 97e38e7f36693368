using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Who the player is, and what belongs to no other part: sessions, notices, leaderboards, the pet incubator.</summary>
[BinSerializable("5cdc4e97-faf0-44c6-9273-65efa222d835")]
public class ProfileBase
{
    public long PlayerId { get; set; }

    public long ServerPlayerId { get; set; }

    /// <summary>When the profile was last saved, to the second.</summary>
    public long UpdateTimeUTC { get; set; }

    /// <summary>What the lobby last knew of the battle team's power.</summary>
    public int MaxBattlePower { get; set; }

    public string Nickname { get; set; } = "";

    public long NicknameChangingTimeUTC { get; set; }

    public long? CharacterDataRef { get; set; }

    public PlayerAccountType AccountType { get; set; }

    /// <summary>Sessions since the tutorial.</summary>
    public int SessionsCount { get; set; }

    /// <summary>The start of the first session after the tutorial.</summary>
    public long? GameStartTicks { get; set; }

    /// <summary>The latest version whose reward for updating the game has been dealt with.</summary>
    public int UpdatingGameRewardVersion { get; set; }

    public bool WasUpdatingGameRewardEverReceived { get; set; }

    /// <summary>Update notices that were shown or had expired.</summary>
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

    /// <summary>The pet at the player's side.</summary>
    public long? PetId { get; set; }

    public float IncubationTimeSpendSeconds { get; set; }

    public long LastIncubationTimeUTCTicks { get; set; }

    public long StartIncubationSpeedUpTimeUTCTicks { get; set; }

    public long? LastIncubationEggTypeId { get; set; }
}
