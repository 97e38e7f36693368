using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>By arena rating.</summary>
internal sealed class ClientGlobalLeaderboard : ClientLeaderboard
{
    private readonly ServerPlayerProfileRankingData lastKnownData = new();

    public override LeaderboardTypes Type => LeaderboardTypes.Global;

    protected override string FilePrefix => "global";

    protected override string DetailsFolder => "GLCache";

    protected override BaseLeaderboardPackedInfo MakePage() => new GlobalLeaderboardPackedInfo();

    protected override async Task<BaseLeaderboardPackedInfo?> AskForPageAsync(int iteration, CancellationToken ct) =>
        (await Lobby.AskAsync<GlobalLeaderboardDataRes>(
            new GlobalLeaderboardDataReq { IterationIndex = iteration }, OperationType.Background, ct)).GlobalLeaderboardData;

    protected override async Task<LeaderboardPlayerEntityDetailsData?> AskForDetailsAsync(uint place, CancellationToken ct) =>
        (await Lobby.AskAsync<GlobalLeaderboardPlayerDetailsRes>(
            new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = place }, OperationType.BlockInputLoading, ct)).Data;

    protected override bool HasPlayed(ProfileProgress progress) => progress.ArenaWins + progress.ArenaLoses > 0;

    protected override bool UpdateLastKnownData(ProfileProgress progress) => lastKnownData.UpdateData(progress);

    protected override ILeaderboardPlayerEntityData MakeRow(ProfileProgress progress, DateTime lastModification) =>
        new GlobalLeaderboardPlayerEntityData
        {
            Last_Ranked_Data_Modification_Utc = lastModification,
            Rating = progress.GetResource(ResourceType.Rating),
            Win_Rating = HasPlayed(progress) ? (float)progress.ArenaWins / (progress.ArenaWins + progress.ArenaLoses) : 0,
            Victories_Count = progress.ArenaWins,
            Defeats_Count = progress.ArenaLoses,
        };
}
