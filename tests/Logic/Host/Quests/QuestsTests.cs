using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class QuestsTests
{
    private static ProfileQuests Quests => ServerProfile.S.Quests;

    [Fact]
    public void A_day_brings_its_quests_and_completed_ones_wait_for_their_player() => TestServer.Run(server =>
    {
        server.Rules.StartBgWorkers();
        server.Game.Pass(TimeSpan.FromMinutes(1));
        Assert.Empty(Quests.Quests);

        ServerProfile.S.Progress.Level = 5;
        server.Game.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal([3, 3], Enum.GetValues<MapLayerType>().Select(x => Quests.VisibleToPlayer(x).Count()));
        Assert.Equal([0, 0], Quests.AvailableQuestsAmount);
        Assert.Equal(6, Quests.Quests.Select(x => (x.MapWorld, x.QuestType)).Distinct().Count());
        Assert.Equal(ProfileUpdateFlags.Quests, server.Client.Announced);

        var completed = Quests.Quests[0];
        completed.State = QuestState.Completed;
        server.Client.Forget();
        server.Game.Pass(TimeSpan.FromDays(1));
        Assert.Contains(completed, Quests.Quests);
        Assert.Equal(6, Quests.Quests.Count);
        server.Rules.StopBgWorkers();
    });

    /// <summary>First all of them would bring nothing; then a stored one has lost its target.</summary>
    [Fact]
    public void Broken_quests_do_not_end_the_others() => TestServer.Run(server =>
    {
        ServerProfile.S.Progress.Level = 5;
        var rewards = StaticData.S.Quests.ToDictionary(x => x, x => x.Rewards);
        rewards.Keys.ForEach(x => x.Rewards = null);
        server.Rules.StartBgWorkers();
        server.Game.Pass(TimeSpan.FromSeconds(1));
        Assert.Empty(Quests.Quests);
        while (server.Game.Log.Errors.Count > 0)
            server.Game.Log.ExpectError("Reward data wasn't found for QuestItemData");
        rewards.ForEach(x => x.Key.Rewards = x.Value);
        server.Game.Pass(TimeSpan.FromSeconds(5));

        var broken = Quests.Quests[0];
        (broken.QuestType, broken.QuestParameters) = (QuestType.WalkXMeters, []);
        var position = server.System.LastPlayerPosition!.Value;
        server.System.LastPlayerPosition = (position.ToVector2() + new Position2(8, 0)).ToGlobal();
        server.Game.Pass(TimeSpan.FromSeconds(10));
        server.Game.Log.ExpectError("Couldn't find data for key Count in the quest of type WalkXMeters");
        Assert.DoesNotContain(broken, Quests.Quests);
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void A_walk_completes_its_quest_and_a_jump_does_not() => TestServer.Run(async server =>
    {
        var walk = new QuestItemInfo
        {
            DataRef = 837,
            State = QuestState.Active,
            QuestType = QuestType.WalkXMeters,
            QuestParameters = [new QuestParam(QuestParamsType.Count, 100)],
            Reward = new RewardInfo { Type = RewardType.SoftCurrency, Amount = 60 },
        };
        ServerProfile.S.Progress.Level = 3;
        Quests.LastGeneratingTimeUTC = GameplayTime.UtcTicks;
        Quests.Quests.Add(walk);
        server.Rules.StartBgWorkers();

        Move(5000);
        Assert.Equal(0, walk.Counter);
        for (int i = 0; i < 11; i++)
            Move(8.5);
        Assert.Equal(93, walk.Counter);
        Assert.False((await server.Rules.CompleteQuestAsync(837)).IsSuccess);
        server.Game.Log.ExpectError("Quest with Id#837 wasn't found or not completed!");
        Move(8.5);

        int money = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        var result = await server.Rules.CompleteQuestAsync(837);
        Assert.True(result.IsSuccess);
        Assert.Equal(money + 60, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        server.Rules.StopBgWorkers();

        void Move(double metres)
        {
            var position = server.System.LastPlayerPosition!.Value;
            server.System.LastPlayerPosition = (position.ToVector2() + new Position2(metres, 0)).ToGlobal();
            server.Game.Pass(TimeSpan.FromSeconds(5));
        }
    });
}
