using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The profile as the lobby gets it.</summary>
public static partial class ProfileSerialization
{
    private const int FullTeam = 3;

    /// <param name="storage">The profile.</param>
    /// <param name="checkNickname">A forbidden name is replaced.</param>
    /// <param name="text">The same as a text, if somebody has made that already.</param>
    public static ProfilePackedInfo ToRemote(this SLocalDataStorage storage, bool checkNickname, byte[]? text = null)
    {
        if (storage.Profile is not { Base: { } player, Progress: { } progress } profile)
            throw new InvalidDataException("The profile has no Base or no Progress");

        var team = profile.Collection?.GetTeam() ?? [];
        int battles = progress.NumWins + progress.NumLoses;
        bool isNicknameFine = !checkNickname || Server.S.SystemData.IsValidNickname(player.Nickname ?? "");
        return new ProfilePackedInfo
        {
            Nickname = DataProtection.Encrypt(isNicknameFine ? player.Nickname ?? "" : "Player_" + player.PlayerId),
            Level = progress.Level,
            CharacterDataId = player.ChRef ?? 0,
            MaxBattlePower = team.Sum(x => x.GetBattlePower()),
            UpdateTimeUTC = player.UpdateTimeUTC + TimeSpan.TicksPerSecond,
            VictoriesCount = progress.NumWins,
            DefeatsCount = progress.NumLoses,
            DuelVictoriesCount = progress.DuelWins,
            DuelDefeatsCount = progress.DuelLosses,
            GladiatorArenaVictoriesCount = progress.GladiatorArenaWins,
            GladiatorArenaDefeatsCount = progress.GladiatorArenaLosses,
            WinRating = battles < 1 ? 0 : (float)progress.NumWins / battles,
            IsFullTeam = team.Length == FullTeam,
            WasTutorialCompleted = profile.Tutorial?.TutorialStep == TutorialStep.Completed,
            Rating = progress.GetResource(ResourceType.Rating),
            DuelistPoints = progress.GetResource(ResourceType.DuelistPoints),
            GladiatorPoints = progress.GetResource(ResourceType.GladiatorPoints),
            DamageUpgrade = progress.AddDamage,
            CatchingTimeUpgrade = progress.AddTimeSec,
            CatchingDistanceUpgrade = progress.AddCatchDist,
            ChestDistanceUpgrade = progress.AddChestDist,
            TeamData = ProfilePackedDataHelper.Serialize(team),
            ClientData = ProfilePackedDataHelper.Pack(text ?? ProfilePackedDataHelper.ToText(storage)),
            ExorcismGlobalEventIteration = progress.ExorcismGlobalEventIteration,
            ExorcismGlobalEventCounter = progress.ExorcismGlobalEventCounter,
        };
    }

    public static SLocalDataStorage LoadInternal(ProfilePackedInfo remoteData)
    {
        var storage = ProfilePackedDataHelper.Deserialize<SLocalDataStorage>(remoteData.ClientData);
        if (storage?.Profile?.Base is not { } player)
            throw new InvalidDataException("Cannot load ClientData from remoteData");
        player.MaxBattlePower = remoteData.MaxBattlePower;
        player.Nickname = DataProtection.Decrypt(remoteData.Nickname) ?? player.Nickname;
        return storage;
    }

    public static ProfileFullInfo FromRemote(ProfilePackedInfo remoteData) => LoadInternal(remoteData).ToClientInfo();

    private static SCollectedCreatureInfo[] GetTeam(this SProfileCollection collection) =>
        [.. collection.Creatures.Where(x => collection.BattleTeam?.Contains(x.DataRef) == true)];

    private static int GetBattlePower(this SCollectedCreatureInfo creature) =>
        StaticData.S.Creatures.GetValueOrDefault(creature.DataRef)?.GetBattlePower(
            creature.Level,
            creature.Stars,
            creature.GetAbilityLevel(CreatureAbilityType.Basic),
            creature.GetAbilityLevel(CreatureAbilityType.Additional),
            creature.GetAbilityLevel(CreatureAbilityType.Ultimate)) ?? 0;
}
