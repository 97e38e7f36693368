using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Profile;

public class ClientProfileTests
{
    /// <summary>Here because there are no rules yet. The player can start again.</summary>
    [Fact]
    public void A_client_that_fails_while_it_is_created_leaves_no_profile() => TestGame.Run(_ =>
    {
        Assert.Throws<NullReferenceException>(() => Client.Create(new ClientSettingsData(), new MemorySystemData(), connection: null!, new ScriptedLobby()));
        Client.Destroy();
        Assert.Null(ClientProfile.S);
    });

    [Fact]
    public void An_update_replaces_its_own_parts_by_copies() => TestClient.Run(_ =>
    {
        var profile = ClientProfile.S;
        var (collection, quests) = (profile.Collection, profile.Quests);
        var update = new ProfileFullInfo { ServerPlayerId = 12, Quests = new ProfileQuests { LastGeneratingTimeUTC = 5 } };

        Assert.Equal(ProfileUpdateFlags.Quests, profile.ChangeProfile(update));
        update.Quests.LastGeneratingTimeUTC = 6;
        Assert.Equal(ProfileUpdateFlags.None, profile.ChangeProfile(new ProfileFullInfo { ServerPlayerId = 13 }));

        Assert.Equal((12, "12", 5), (profile.ServerPlayerId, profile.LocalizedUserId, profile.Quests.LastGeneratingTimeUTC));
        Assert.NotSame(quests, profile.Quests);
        Assert.Same(collection, profile.Collection);
    });

    [Fact]
    public void A_game_shares_nothing_with_the_rules_and_begins_like_them() => TestClient.Run(_ =>
    {
        Assert.True(Client.S.Lobby is { IsUsingOfflineProfile: true, IsConnected: false });
        Assert.True(ClientProfile.S.IsLoggedIn);
        Assert.Equivalent(ServerProfile.S.Progress, ClientProfile.S.Progress, strict: true);
        Assert.NotSame(ServerProfile.S.Progress, ClientProfile.S.Progress);
    });

    /// <summary>The window closes before the second is over in which the game saves; and the game can connect again while it runs.</summary>
    [Fact]
    public void Nothing_is_lost_between_two_saves() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        long id;
        using (var client = await TestClient.StartAsync(game, device))
        {
            await client.Pass(TimeSpan.FromSeconds(3));
            id = ClientProfile.S.PlayerId;
            client.Profile.IncStatsCounter("doors");
            await Client.S.BeginConnectAsync(new ConnectionConfig(), client.Observer);
            client.Profile.IncStatsCounter("doors");
            Assert.Equal(2, ClientProfile.S.Base.GetStatsCounter("doors"));
        }

        using (await TestClient.StartAsync(game, device))
            Assert.Equal((id, 2), (ClientProfile.S.PlayerId, ClientProfile.S.Base.GetStatsCounter("doors")));
    });

    [Fact]
    public void A_removed_profile_stays_removed() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        long id;
        using (var client = await TestClient.StartAsync(game, device))
        {
            id = ClientProfile.S.PlayerId;
            Assert.True(client.Profile.RemoveSavedProfiles());
            client.Profile.IncStatsCounter("doors");
            await client.Pass(TimeSpan.FromSeconds(2));
        }

        using (await TestClient.StartAsync(game, device))
            Assert.NotEqual(id, ClientProfile.S.PlayerId);
    });

    [Fact]
    public void The_client_may_go_after_the_rules() => TestClient.Run(async _ =>
    {
        Server.Destroy();
        Client.Destroy();
        Assert.Null(Client.S);
        await new ServerLocalConnection().QueueGameEventAsync(new ProfileUpdatedEvent());
    });
}
