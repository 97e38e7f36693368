using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>By points from the gladiator arena.</summary>
internal sealed class ClientGladiatorArenaLeaderboard : ClientLeaderboard
{
    private readonly ServerPlayerProfileGladiatorArenaData lastKnownData = new();

    public override LeaderboardTypes Type => LeaderboardTypes.GladiatorArena;

    protected override string FilePrefix => "gladiator_arena";

    protected override string DetailsFolder => "GALCache";

    protected override BaseLeaderboardPackedInfo MakePage() => new GladiatorArenaLeaderboardPackedInfo();

    protected override async Task<BaseLeaderboardPackedInfo?> AskForPageAsync(int iteration, CancellationToken ct) =>
        (await Lobby.AskAsync<GladiatorArenaLeaderboardDataRes>(
            new GladiatorArenaLeaderboardDataReq { IterationIndex = iteration }, OperationType.Background, ct)).GladiatorArenaLeaderboardData;

    protected override async Task<LeaderboardPlayerEntityDetailsData?> AskForDetailsAsync(uint place, CancellationToken ct) =>
        (await Lobby.AskAsync<GladiatorArenaLeaderboardPlayerDetailsRes>(
            new GladiatorArenaLeaderboardPlayerDetailsReq { PlayerPlace = place }, OperationType.BlockInputLoading, ct)).Data;

    protected override bool HasPlayed(ProfileProgress progress) => progress.GetResource(ResourceType.GladiatorPoints) != 0;

    protected override bool UpdateLastKnownData(ProfileProgress progress) => lastKnownData.UpdateData(progress);

    protected override ILeaderboardPlayerEntityData MakeRow(ProfileProgress progress, DateTime lastModification) =>
        new GladiatorArenaLeaderboardPlayerEntityData
        {
            Last_Gladiator_Arena_Data_Modification_Utc = lastModification,
            Gladiator_Points = progress.GetResource(ResourceType.GladiatorPoints),
        };
}
