using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Operations;

public class EnergyTests
{
    private static int Energy => ClientProfile.S.GetResource(ResourceType.StoneEnergy);

    [Fact]
    public void Energy_grows_by_whole_periods_up_to_its_maximum() => TestClient.Run(async client =>
    {
        var data = StaticData.S.Resources[ResourceType.StoneEnergy];
        (data.MaxAmount, data.RestorationPeriodMinutes, data.RestorationValue) = (100, 10, 5);
        await SetEnergyAsync(client, 100);
        Assert.Equal(-1, client.Profile.GetFullEnergyRestoreTimeSec());

        await SetEnergyAsync(client, 80);
        Assert.InRange(client.Profile.GetEnergyRestoreTimeSec(), 590, 600);
        Assert.InRange(client.Profile.GetFullEnergyRestoreTimeSec(), 2390, 2400);

        // Moving holds the growth back, and the time is made up for afterwards.
        client.Profile.SetRestorePaused(ResourceType.StoneEnergy, isPaused: true);
        await client.Pass(TimeSpan.FromMinutes(25));
        Assert.Equal(80, Energy);
        client.Profile.UnpauseAllResourceRestore();
        await client.Pass(TimeSpan.FromSeconds(3));
        Assert.Equal(90, Energy);

        await client.Pass(TimeSpan.FromMinutes(9));
        Assert.Equal(90, Energy);
        await SetEnergyAsync(client, 97);
        await client.Pass(TimeSpan.FromMinutes(30));
        Assert.Equal(100, Energy);

        // Also when the clock was ahead until now.
        await SetEnergyAsync(client, 80);
        GameplayTime.UpdateServer(GameplayTime.UtcTicks - 5 * TimeSpan.TicksPerHour, fromRemote: false);
        await client.Pass(TimeSpan.FromMinutes(11));
        Assert.Equal(85, Energy);
    });

    [Fact]
    public void Hours_of_full_energy_are_not_counted_after_a_restart() => TestGame.Run(async game =>
    {
        MemorySystemData files;
        int left;
        using (var client = await TestClient.StartAsync(game))
        {
            files = client.Server.System;
            await client.Pass(TimeSpan.FromHours(5));
            var spent = new ResourceChangeDelta { Type = ResourceType.StoneEnergy, Delta = -100 };
            await client.Server.Rules.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [spent] });
            await client.Pass(TimeSpan.FromSeconds(3));
            left = Energy;
        }

        using var restarted = await TestClient.StartAsync(game, files);
        await restarted.Pass(TimeSpan.FromSeconds(3));
        Assert.Equal(left, Energy);
    });

    [Fact]
    public void Walking_in_the_stone_world_takes_energy() => TestClient.Run(async client =>
    {
        ClientProfile.S.CurrentWorld = MapLayerType.StoneWorld;
        int cost = StaticData.S.RemoteGameData.Settings.StoneWorldLayerMovementEnergyCostPerPeriod;
        await SetEnergyAsync(client, 3 * cost);

        Assert.False(await client.Profile.SpendMovementPointsAsync(null, 2));
        await client.HearAllAsync();
        Assert.Equal(cost, Energy);
        Assert.True(await client.Profile.SpendMovementPointsAsync(null, 1));
        await client.HearAllAsync();
        Assert.Equal(0, Energy);
        Assert.True(await client.Profile.RestoreStoneEnergyAsync(rechargeForFree: true));
        await client.HearAllAsync();
        Assert.Equal(StaticData.S.Resources[ResourceType.StoneEnergy].MaxAmount, Energy);
    });

    private static async Task SetEnergyAsync(TestClient client, int amount)
    {
        ServerProfile.S.ChangeResource(ResourceType.StoneEnergy, amount - ServerProfile.S.GetResource(ResourceType.StoneEnergy));
        await Server.S.QueueGameEventAsync(new ProfileUpdatedEvent { Profile = ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.Progress) });
        await client.Pass(TimeSpan.FromSeconds(2));
    }
}
