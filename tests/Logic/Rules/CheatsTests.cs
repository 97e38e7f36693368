using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class CheatsTests
{
    [Fact]
    public void Resources_are_given_and_taken() => TestServer.Run(async server =>
    {
        int money = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        int exp = ServerProfile.S.ChangeResource(ResourceType.Exp, 3);
        await server.Rules.CheatAsync("change-resources", "SoftCurrency,100");
        await server.Rules.CheatAsync("Change-Resources", "SoftCurrency,100");
        Assert.Equal(money + 100, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        await server.Rules.CheatAsync("change-resources", "all,0");
        Assert.All(StaticData.S.Resources.Keys, x => Assert.Equal(x == ResourceType.Exp ? exp : 0, ServerProfile.S.GetResource(x)));
        await Assert.ThrowsAsync<KeyNotFoundException>(() => server.Rules.CheatAsync("change-resources", "Nonsense,1"));
    });

    [Fact]
    public void Creatures_come_and_go() => TestServer.Run(async server =>
    {
        var collection = ServerProfile.S.Collection;
        await server.Rules.CheatAsync("change-creatures", "0,5");
        Assert.Equal(24, collection.Creatures.Length);
        Assert.All(
            collection.Creatures,
            x => Assert.Equal((5, 5, CreatureCollectionState.Collected), (x.Count, x.CaughtByHandCount, x.CollectionState)));
        Assert.Equal([1, 2, 3], collection.BattleTeam);
        collection.Creatures[0].Count = 0;
        await server.Rules.CheatAsync("change-creatures", "2,-5");
        Assert.Equal([1, 0, 3], collection.BattleTeam);
        Assert.Equal(23, collection.Creatures.Length);

        collection.Creatures[0].Stars = 3;
        await server.Rules.CheatAsync("reset-creature-stars", "1");
        Assert.Equal(0, collection.Creatures[0].Stars);
        await server.Rules.CheatAsync("change-creatures", "");
        Assert.Empty(collection.Creatures);
        Assert.Equal([0, 0, 0], collection.BattleTeam);
    });

    /// <summary>Every command runs on a player in the middle of the game; the one that resets everything comes last.</summary>
    [Fact]
    public void All_commands_work() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        ServerProfile.S.Progress.Level = 20;
        ServerProfile.S.Base.LastIncubationEggTypeId = StaticData.S.ConsumableItems[ResourceType.PetEgg_001].Get<PetEggItemData>()!.DataId;
        (string, string, ProfileUpdateFlags)[] commands =
        [
            ("reset-hints", "", ProfileUpdateFlags.Tutorial),
            ("reset-video-ads", "", ProfileUpdateFlags.Progress),
            ("change-win-rating", "-3,7", ProfileUpdateFlags.Progress),
            ("reset-adsgifts", "", ProfileUpdateFlags.Items),
            ("reset-adsprize", "", ProfileUpdateFlags.Items),
            ("reset-campaign", "Mixed", ProfileUpdateFlags.Campaign),
            ("campaign-rotation", "Catch", ProfileUpdateFlags.Campaign),
            ("campaign-back", "Battle", ProfileUpdateFlags.None),
            ("campaign-forward", "Battle", ProfileUpdateFlags.Campaign),
            ("campaign-back", "Battle", ProfileUpdateFlags.Campaign),
            ("restart-longbonuses", "", ProfileUpdateFlags.Items),
            ("refresh-shop", "", ProfileUpdateFlags.ShopItems),
            ("reset-shop", "", ProfileUpdateFlags.ShopItems),
            ("complete-incubation", "", ProfileUpdateFlags.Base),
            ("chaos-dungeon-mode-rotation", "", ProfileUpdateFlags.Arena),
            ("reset-creature-searching", "", ProfileUpdateFlags.Items),
            ("reset-local-map", "", ProfileUpdateFlags.None),
            ("no-such-command", "", ProfileUpdateFlags.None),
            ("reset-local-profile", "", server.Client.Announced | AllParts),
        ];
        long id = ServerProfile.S.Id;
        foreach (var (command, args, announced) in commands)
        {
            server.Client.Forget();
            await server.Rules.CheatAsync(command, args);
            Assert.Equal((command, announced), (command, server.Client.Announced));
        }

        Assert.NotEqual(id, ServerProfile.S.Id);
        Assert.Equal(1, ServerProfile.S.Progress.Level);
        await server.Rules.CheatAsync("campaign-forward", "");
        server.Game.Log.ExpectError("Invalid arguments!");
    });

    private const ProfileUpdateFlags AllParts = (ProfileUpdateFlags)1023;
}
