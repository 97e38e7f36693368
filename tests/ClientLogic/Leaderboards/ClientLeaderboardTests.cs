/*
 * Checks where the player appears in the leaderboards when the lobby's list is older than his own
 * score. LeaderboardLobby sets his score and supplies the lobby's answers; the client then gets 31
 * seconds to fetch them. With AllowExtrapolation on, the client puts the player into the list by
 * his present score, or estimates his place if he doesn't fit.
 */
using OrvikClient.Logic;
using RuvAzor.Data;

namespace ClientLogicTests.Leaderboards;

/// <summary>
/// In the cases for places, 1000 points against a best of 2000 among 1000 players give an estimate
/// of 500. With a limit of 3 and two others listed, the same score simply takes the free third
/// place. An old entry of the player's own is replaced: "x 1900" leaves one rival, so even 10
/// points reach place 2.
/// </summary>
public class ClientLeaderboardTests
{
    /// <summary>The best players' scores, an "x" for the player as the lobby knew him; then what he sees: his place in the list, or "~" and an estimate.</summary>
    [Theory]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "2000 1900", 1000, 5, "~500")]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "2000 1900 x", 1000, 5, "~499")]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "2000 1900", 0, 0, "~1000")]
    [InlineData(LeaderboardTypes.Global, 1000, 3, "2000 1900", 1000, 5, "3")]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "2000 1900 x", 2000, 5, "1")]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "x 1900", 1950, 5, "1")]
    [InlineData(LeaderboardTypes.Global, 1000, 2, "x 1900", 10, 5, "2")]
    [InlineData(LeaderboardTypes.Global, 0, 2, "", 0, 0, "1")]
    [InlineData(LeaderboardTypes.Global, 0, 0, "", 0, 0, "~1")]
    [InlineData(LeaderboardTypes.Duelists, 50, 3, "30 20 10", 0, 0, "~4")]
    [InlineData(LeaderboardTypes.Duelists, 50, 3, "30 20 10", 25, 4, "2")]
    [InlineData(LeaderboardTypes.GladiatorArena, 50, 3, "30 20 10", 0, 9, "~4")]
    [InlineData(LeaderboardTypes.GladiatorArena, 50, 3, "30 20 10", 31, 0, "1")]
    public void A_player_stands_where_he_belongs(
        LeaderboardTypes type, int players, int limit, string scores, int score, int wins, string place) => TestClient.Run(async client =>
    {
        LeaderboardLobby.Play(score, wins);
        client.Lobby.Connect(LeaderboardLobby.Answer(LeaderboardLobby.MakePage(type, players, limit, scores)));
        Client.S.Leaderboards.AllowExtrapolation = true;
        await client.Pass(TimeSpan.FromSeconds(31));
        var leaderboard = Client.S.Leaderboards[type];
        // A player who is missing from the rows gives index -1 and so place 0, which no case
        // expects.
        int index = leaderboard.Rows.ToList().FindIndex(x => x.Id == LeaderboardLobby.PlayerId);
        Assert.Equal(place, leaderboard.CurrentPlayerOutsiderData is { } outsider ? $"~{outsider.Place}" : $"{index + 1}");
    });

    [Fact]
    public void Equal_scores_are_told_apart()
    {
        // Each neighbouring pair differs in the rule that decides it: win rating 0.5 beats 0.4
        // despite fewer victories, then 9 victories beat 2, then the later date wins. The last
        // entry shows that rating comes first, since a win rating of 1 doesn't make up for 4
        // against 5.
        GlobalLeaderboardPlayerEntityData[] inOrder =
        [
            new() { Rating = 5, Win_Rating = 0.5f, Victories_Count = 1, Defeats_Count = 1 },
            new() { Rating = 5, Win_Rating = 0.4f, Victories_Count = 9, Defeats_Count = 3 },
            new() { Rating = 5, Win_Rating = 0.4f, Victories_Count = 2, Defeats_Count = 3, Last_Ranked_Data_Modification_Utc = new DateTime(9) },
            new() { Rating = 5, Win_Rating = 0.4f, Victories_Count = 2, Defeats_Count = 3, Last_Ranked_Data_Modification_Utc = new DateTime(8) },
            new() { Rating = 4, Win_Rating = 1 },
        ];
        // The sort keeps equal ranks in the order they came in, so starting from the reverse makes
        // any two ranks that fail to differ show up as a wrong order.
        Assert.Equal(inOrder, inOrder.Reverse().OrderByDescending(x => x.GetRank()));
    }

    /// <summary>Both of them see the lobby's order, though their games don't know when the scores were made.</summary>
    [Theory, InlineData(8, 2), InlineData(10, 1)]
    public void Two_with_equal_scores_see_the_same_one_on_top(int changed, int place) => TestClient.Run(async client =>
    {
        LeaderboardLobby.Play(5, 4);
        // The other player's score dates from 9, so the player stands below him with 8 and above
        // him with 10. Points and victories are equal, which leaves only the date to decide.
        client.Lobby.Connect(LeaderboardLobby.Answer(new DuelistsLeaderboardPackedInfo
        {
            PlacesLimit = 10,
            TopPlayersDataList = [.. new (long Id, int Changed)[] { (1, 9), (LeaderboardLobby.PlayerId, changed) }.OrderByDescending(x => x.Changed).Select(
                x => new DuelistsLeaderboardPlayerEntityData
                {
                    Id = x.Id, Duelist_Points = 5, Duel_Victories_Count = 4, Last_Duelist_Data_Modification_Utc = new DateTime(x.Changed),
                })],
        }));
        Client.S.Leaderboards.AllowExtrapolation = true;
        await client.Pass(TimeSpan.FromSeconds(31));
        // The profile changes and the news of it arrives before the check, so the lobby's order
        // must outlast an update of the player's own data.
        client.Profile.IncStatsCounter("steps");
        await client.HearAllAsync();
        Assert.Equal(place, Client.S.Leaderboards[LeaderboardTypes.Duelists].Rows.ToList().FindIndex(x => x.Id == LeaderboardLobby.PlayerId) + 1);
    });

    /// <summary>He sees at once what he has earned, and the lobby isn't asked for it.</summary>
    [Fact]
    public void The_player_rises_while_he_looks() => TestClient.Run(async client =>
    {
        LeaderboardLobby.Play(0, 1);
        client.Lobby.Connect(LeaderboardLobby.Answer(LeaderboardLobby.MakePage(LeaderboardTypes.Global, 9, 3, "30 20 10")));
        await client.Pass(TimeSpan.FromSeconds(31));
        var leaderboard = Client.S.Leaderboards[LeaderboardTypes.Global];
        int changes = 0;
        // The listener joins after the page has arrived, so the one change counted below comes
        // from switching extrapolation on. With a score of 0 the player isn't among the three rows
        // yet.
        leaderboard.OnDataChanged += () => changes++;
        Client.S.Leaderboards.AllowExtrapolation = true;
        Assert.Equal((1, 3), (changes, leaderboard.Rows.Count));
        // Earlier requests are forgotten, so that the last check concerns only what is asked after
        // the score has changed.
        client.Lobby.Requests.Clear();
        await client.Server.Rules.CheatAsync("change-resources", "Rating,25");
        await client.HearAllAsync();
        // His 25 points go between 30 and 20, which is place 2 and row 1.
        Assert.Equal((2, 25), (leaderboard.Rows.ToList().FindIndex(x => x.Id == LeaderboardLobby.PlayerId) + 1, leaderboard.Rows[1].GetScore()));
        Client.S.Leaderboards.AllowExtrapolation = false;
        Assert.DoesNotContain(client.Lobby.Requests, x => x is GlobalLeaderboardDataReq);
    });
}
