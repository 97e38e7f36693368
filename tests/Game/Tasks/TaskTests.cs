/*
 * Plays contracts and quests through on a running map: a finished contract pays without a press, a
 * contract whose giver is missing ends in a dialog, and a finished quest pays only once. Payouts
 * are measured on the server profile, while the client profile shows what is left for the player,
 * so the payout tests stage the same item in both before any window opens.
 */
using GameTests.Map;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Tasks;

public class TaskTests
{
    [Fact]
    public void A_favour_that_is_done_brings_its_reward_by_itself() => MapGame.Run(map =>
    {
        var done = new ContractItemInfo
        {
            TemplateDataRef = 801,
            TargetAmount = 5,
            CurrentAmount = 5,
            State = QuestState.Completed,
            ExpirationTimeTicks = GameplayTime.UtcTicks + TimeSpan.TicksPerHour,
            ContractGiverInfo = new ContractGiverInfo(),
        };
        ServerProfile.S.Contracts.Contracts.Add(done);
        ClientProfile.S.Contracts.Contracts = [done];
        // The balance is read before time moves on, because the payout needs no click and a later
        // reading could already include it.
        int had = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        map.Stage.Until(() => WindowManager.S.IsTopWindow<ContractInfoWindow>());
        map.Stage.Seconds(1);
        // The claim button is in view although nothing has been pressed and the server has already
        // credited the reward.
        Assert.True(map.IsSeen("btClaim"));
        Assert.False(map.IsSeen("btTake"));
        Assert.True(ServerProfile.S.GetResource(ResourceType.SoftCurrency) > had);

        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(3);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
        Assert.Empty(ClientProfile.S.Contracts.Contracts);
    });

    [Fact]
    public void A_favour_that_nobody_asks_for_any_more_is_not_taken_silently() => MapGame.Run(map =>
    {
        // This giver is made here and not put on the map, so taking its contract must fail with a
        // dialog for the player and an error in the log.
        var gone = new MapContractGiverInfo { Id = 12345, ContractTemplateDataRef = 801, TargetAmount = 5 };
        WindowManager.S.PushWindow<ContractInfoWindow>(new ContractInfoWindow.WindowArgs { ContractGiverInfo = gone, ContractTemplateDataRef = 801 });
        map.Stage.Seconds(1);
        WindowManager.S.GetWindow<ContractInfoWindow>()!.OnTakeButtonClick();
        map.Stage.Seconds(1);
        Assert.True(DialogOverlay.S.IsDialogVisible);
        map.Log.ExpectError("Quad not found");
    });

    [Fact]
    public void A_quest_pays_once_however_often_it_is_pressed() => MapGame.Run(map =>
    {
        var quest = new QuestItemInfo
        {
            DataRef = 831,
            State = QuestState.Completed,
            QuestType = QuestType.CatchXCreaturesOfYRarity,
            Counter = 12,
            QuestParameters = [new QuestParam { Key = QuestParamsType.Count, Value = 10 }],
            Reward = new RewardInfo { Type = RewardType.SoftCurrency, Amount = 60 },
        };
        ServerProfile.S.Quests.Quests.Add(quest);
        ClientProfile.S.Quests.Quests = [quest];
        int had = ServerProfile.S.GetResource(ResourceType.SoftCurrency);

        WindowManager.S.PushWindow<QuestsWindow>();
        map.Stage.Seconds(1);
        // Rows without a button are passed over, and First throws if no row has one.
        var row = map.Stage.Engine.Scenes.FindAll<QuestListItem>().First(x => x.Owner.GetComponentsInChildren<Button>().Any());
        // The presses come one frame apart, so the later ones may arrive while the first is still
        // being dealt with.
        for (int i = 0; i < 5; i++)
        {
            row.OnClick();
            map.Stage.Frames();
        }

        map.Stage.Seconds(1);
        // Equality matters here: one payout adds 60, while five would add 300.
        Assert.Equal(had + quest.Reward.Amount, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.DoesNotContain(ClientProfile.S.Quests.VisibleToPlayer(), x => x.State == QuestState.Completed);
        Assert.False(map.IsSeen("btGetReward"));
    });
}
