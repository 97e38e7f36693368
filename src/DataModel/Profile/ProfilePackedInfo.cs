/*
 * Keeps a flat row of player figures beside several byte arrays, and passes them all through one
 * field list. The figures can be read without unpacking the arrays. Nothing here computes or
 * checks a value: whoever fills the row must keep the figures in step with the profile in
 * ClientData. The arrays marked JsonIgnore stay out of JSON but still go through Fields.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A profile as the lobby keeps it: a summary for its rankings, and the whole profile compressed.</summary>
[BinSerializable("d855fe98-99d9-4a6f-9f14-1aa7022e5c4f")]
public class ProfilePackedInfo : Record
{
    public long Id { get; set; }

    /// <summary>Encrypted.</summary>
    public byte[]? Nickname { get; set; }

    public long UpdateTimeUTC { get; set; }

    public int Level { get; set; }

    public long CharacterDataId { get; set; }

    public int MaxBattlePower { get; set; }

    public int GlobalLeaderboardIteration { get; set; }

    public int Rating { get; set; }

    public int VictoriesCount { get; set; }

    public int DefeatsCount { get; set; }

    /// <summary>
    /// Stored as given, not worked out from VictoriesCount and DefeatsCount, so it must be set
    /// along with them.
    /// </summary>
    public float WinRating { get; set; }

    public int DuelIteration { get; set; }

    public int DuelistPoints { get; set; }

    public int DuelVictoriesCount { get; set; }

    public int DuelDefeatsCount { get; set; }

    public int GladiatorArenaVictoriesCount { get; set; }

    public int GladiatorArenaDefeatsCount { get; set; }

    public int GladiatorArenaIteration { get; set; }

    public int GladiatorPoints { get; set; }

    public bool IsFullTeam { get; set; }

    public bool WasTutorialCompleted { get; set; }

    public float DamageUpgrade { get; set; }

    public float CatchingTimeUpgrade { get; set; }

    public float CatchingDistanceUpgrade { get; set; }

    public float ChestDistanceUpgrade { get; set; }

    /// <summary>
    /// Left out of JSON, as are the four arrays after it; a JSON copy of the row therefore loses
    /// them.
    /// </summary>
    [JsonIgnore]
    public byte[]? TeamData { get; set; }

    [JsonIgnore]
    public byte[]? ClientData { get; set; }

    [JsonIgnore]
    public byte[]? DuelistsLeaderboardRewardData { get; set; }

    [JsonIgnore]
    public byte[]? GladiatorArenaRewardData { get; set; }

    [JsonIgnore]
    public byte[]? GlobalLeaderboardRewardData { get; set; }

    /// <summary>
    /// The iteration tells which run the counter below belongs to, so the two have to be written
    /// together.
    /// </summary>
    public int ExorcismGlobalEventIteration { get; set; }

    public int ExorcismGlobalEventCounter { get; set; }

    /// <summary>
    /// Hands each property to the stream and stores what comes back, so the same list can serve for
    /// writing and for reading. The calls give no field names, so the order and the type of each
    /// call define the layout: moving, removing or retyping one shifts what is read for those after
    /// it. A property added to the class must also be listed here, or it is not carried.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        Id = f.Int64(Id);
        Nickname = f.Bytes(Nickname);
        UpdateTimeUTC = f.Int64(UpdateTimeUTC);
        Level = f.Int32(Level);
        CharacterDataId = f.Int64(CharacterDataId);
        MaxBattlePower = f.Int32(MaxBattlePower);
        GlobalLeaderboardIteration = f.Int32(GlobalLeaderboardIteration);
        Rating = f.Int32(Rating);
        VictoriesCount = f.Int32(VictoriesCount);
        DefeatsCount = f.Int32(DefeatsCount);
        WinRating = f.Float32(WinRating);
        DuelIteration = f.Int32(DuelIteration);
        DuelistPoints = f.Int32(DuelistPoints);
        DuelVictoriesCount = f.Int32(DuelVictoriesCount);
        DuelDefeatsCount = f.Int32(DuelDefeatsCount);
        GladiatorArenaVictoriesCount = f.Int32(GladiatorArenaVictoriesCount);
        GladiatorArenaDefeatsCount = f.Int32(GladiatorArenaDefeatsCount);
        GladiatorArenaIteration = f.Int32(GladiatorArenaIteration);
        GladiatorPoints = f.Int32(GladiatorPoints);
        IsFullTeam = f.Bool(IsFullTeam);
        WasTutorialCompleted = f.Bool(WasTutorialCompleted);
        DamageUpgrade = f.Float32(DamageUpgrade);
        CatchingTimeUpgrade = f.Float32(CatchingTimeUpgrade);
        CatchingDistanceUpgrade = f.Float32(CatchingDistanceUpgrade);
        ChestDistanceUpgrade = f.Float32(ChestDistanceUpgrade);
        // These arrays may be null and are passed on as they are, without being unpacked.
        TeamData = f.Bytes(TeamData);
        ClientData = f.Bytes(ClientData);
        DuelistsLeaderboardRewardData = f.Bytes(DuelistsLeaderboardRewardData);
        GladiatorArenaRewardData = f.Bytes(GladiatorArenaRewardData);
        GlobalLeaderboardRewardData = f.Bytes(GlobalLeaderboardRewardData);
        ExorcismGlobalEventIteration = f.Int32(ExorcismGlobalEventIteration);
        ExorcismGlobalEventCounter = f.Int32(ExorcismGlobalEventCounter);
    }
}
