using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>By points from duels.</summary>
internal sealed class ClientDuelistsLeaderboard : ClientLeaderboard
{
    private readonly ServerPlayerProfileDuelistData lastKnownData = new();

    public override LeaderboardTypes Type => LeaderboardTypes.Duelists;

    protected override string FilePrefix => "duelists";

    protected override string DetailsFolder => "DLCache";

    protected override BaseLeaderboardPackedInfo MakePage() => new DuelistsLeaderboardPackedInfo();

    protected override async Task<BaseLeaderboardPackedInfo?> AskForPageAsync(int iteration, CancellationToken ct) =>
        (await Lobby.AskAsync<DuelistsLeaderboardDataRes>(
            new DuelistsLeaderboardDataReq { IterationIndex = iteration }, OperationType.Background, ct)).DuelistsLeaderboardData;

    protected override async Task<LeaderboardPlayerEntityDetailsData?> AskForDetailsAsync(uint place, CancellationToken ct) =>
        (await Lobby.AskAsync<DuelistsLeaderboardPlayerDetailsRes>(
            new DuelistsLeaderboardPlayerDetailsReq { PlayerPlace = place }, OperationType.BlockInputLoading, ct)).Data;

    protected override bool HasPlayed(ProfileProgress progress) => progress.DuelWins + progress.DuelLosses > 0;

    protected override bool UpdateLastKnownData(ProfileProgress progress) => lastKnownData.UpdateData(progress);

    protected override ILeaderboardPlayerEntityData MakeRow(ProfileProgress progress, DateTime lastModification) =>
        new DuelistsLeaderboardPlayerEntityData
        {
            Last_Duelist_Data_Modification_Utc = lastModification,
            Duelist_Points = progress.GetResource(ResourceType.DuelistPoints),
            Duel_Victories_Count = progress.DuelWins,
            Duel_Defeats_Count = progress.DuelLosses,
        };
}
