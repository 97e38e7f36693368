using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Operations;

public class CatchingTests
{
    /// <summary>The client knows what was spent before the rules' update arrives, and the update must not take it again.</summary>
    [Fact]
    public void A_price_is_paid_once_on_every_frame() => TestClient.Run(async client =>
    {
        ServerProfile.S.ChangeResource(ResourceType.ExorcismAmulet, 3);
        await Client.S.BeginConnectAsync(new ConnectionConfig(), client.Observer);
        long species = StaticData.S.Creatures.Keys.First();

        Assert.True(await client.Profile.MapCreatureCatchBeginAsync(species, CatchType.Exorcism, default));
        Assert.Equal(2, ClientProfile.S.GetResource(ResourceType.ExorcismAmulet));
        Assert.False(Client.S.GameEventQueue.IsEmpty);
        while (Client.S.GameEventQueue.ProcessNextEvent())
            Assert.Equal(2, ClientProfile.S.GetResource(ResourceType.ExorcismAmulet));
    });

    [Fact]
    public void A_beginning_that_fails_is_refused_and_an_end_that_fails_fails() => TestClient.Run(async client =>
    {
        client.Rules.Failing.UnionWith(
        [
            "CreatureCatchBeginAsync", "BeginMissionBattleAsync", "BeginBossBattleAsync", "OpenCampaignChestAsync", "CreatureCatchCompletedAsync",
        ]);
        int bombs = ClientProfile.S.Progress.ChangeResource(ResourceType.FreezeBomb, 5);

        Assert.False(await client.Profile.MapCreatureCatchBeginAsync(1, CatchType.Default, default));
        Assert.False(await client.Profile.MissionCreatureCatchBeginAsync(CampaignTypes.Catch, default));
        Assert.False(await client.Profile.BeginMissionBattleAsync(CampaignTypes.Battle, default));
        Assert.False(await client.Profile.BeginBossBattleAsync(1));
        Assert.Null(await client.Profile.OpenCampaignChestAsync(CampaignTypes.Battle, default));
        foreach (string operation in new[] { "CreatureCatchBegin", "CreatureCatchBegin", "BeginMissionBattle", "BeginBossBattle", "OpenCampaignChest" })
            client.Server.Game.Log.ExpectError(operation);

        ResourceInfo[] spent = [new() { Type = ResourceType.FreezeBomb, Count = 2 }];
        await Assert.ThrowsAsync<InvalidOperationException>(
            () => client.Profile.CreatureCatchCompletedAsync(1, CatchType.Default, spent, isCatched: true, MapCreatureMode.Default, isPOICapture: false));
        Assert.Equal(bombs, ClientProfile.S.GetResource(ResourceType.FreezeBomb));
    });
}
