using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <content>What a place in a season that is over has brought. The lobby is asked first, so that nobody gets it twice.</content>
public sealed partial class ClientLeaderboardsController
{
    /// <summary>What there is to claim; none when there is nothing.</summary>
    public LeaderboardRewardsData? GetCurrentLeaderboardRewardsData(LeaderboardTypes type)
    {
        byte[] block = Client.S.Profile.GetLeaderboardRewardData(type);
        var prize = new LeaderboardPrize();
        return block.Length > 0 && TryRead(block, prize)
            ? new LeaderboardRewardsData(new RewardList(RewardSourceType.Leaderboard, prize.RewardsList.Select(x => x.ToReward())), prize.Place)
            : null;
    }

    /// <summary>Takes the prize. When that fails, it stays where it is and can be claimed again.</summary>
    public async Task<LeaderboardRewardClaimingResult> ClaimLeaderboardRewardsAsync(LeaderboardTypes type)
    {
        var prize = new LeaderboardPrize();
        RewardsClaimingResults? answer = null;
        string? error = await ClaimAsync();
        return new LeaderboardRewardClaimingResult(answer, prize.Iteration, prize.Place, error);

        async Task<string?> ClaimAsync()
        {
            if (!Client.S.Lobby.IsConnected)
                return "not connected";
            byte[] block = Client.S.Profile.GetLeaderboardRewardData(type);
            if (block.Length == 0)
                return "desync - no reward data in profile";
            if (!TryRead(block, prize))
                return "failed to load rewards BLOB";
            try
            {
                var request = new LeaderboardRewardsClaimingDataReq
                {
                    LeaderboardType = type,
                    IterationIndex = ClientProfile.S.Base.GetLeaderboardIteration(type),
                };
                var reply = await Client.S.Lobby.Connection.AskAsync<LeaderboardRewardsClaimingDataRes>(request, OperationType.BlockInputLoading, cts.Token);
                if (reply.Result == RewardsClaimingResults.Success)
                    await this[type].ObtainRewardsAsync(block, prize);
                answer = reply.Result;
                return answer == RewardsClaimingResults.Success ? null : $"request result: {answer}";
            }
            catch (Exception ex)
            {
                Log.LogError($"Failed to claim {type} leaderboard rewards, error: {ex.Message}");
                return "exception: " + ex.Message;
            }
        }
    }

    private static bool TryRead(byte[] block, LeaderboardPrize prize)
    {
        try
        {
            using var reader = new BinaryReader(new MemoryStream(block));
            prize.Read(reader);
            return true;
        }
        catch (Exception ex)
        {
            Log.LogError("!!! FAILED to read rewards data, error: " + ex.Message);
            return false;
        }
    }

    /// <param name="RewardList">What the place has brought.</param>
    /// <param name="TakenPlace">The place.</param>
    public sealed record LeaderboardRewardsData(RewardList RewardList, int TakenPlace);

    /// <param name="Result">The lobby's answer; none when it could not be asked.</param>
    /// <param name="CurrentIteration">The season of the prize; -1 when there is none.</param>
    /// <param name="Place">The player's place in it.</param>
    /// <param name="Error">Why the prize was not taken.</param>
    public sealed record LeaderboardRewardClaimingResult(RewardsClaimingResults? Result, int CurrentIteration, int Place, string? Error);
}
