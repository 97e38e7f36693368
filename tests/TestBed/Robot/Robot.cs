using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

/// <summary>
/// Does all that a player can do, one thing at a time, and knows the client only. What it does next is up to the caller.
/// </summary>
/// <param name="client">The game.</param>
/// <param name="skill">How well it plays.</param>
/// <param name="deeds">Where it writes down what it has done.</param>
public sealed partial class Robot(TestClient client, Skill skill, List<string> deeds)
{
    private const long TutorialChest = 2005;

    private static ClientProfile Me => ClientProfile.S;

    private static SettingsData Settings => StaticData.S.Settings;

    private ClientProfileController Game => client.Profile;

    /// <summary>Two guided catches and a chest; then the map opens.</summary>
    public async Task TakeFirstStepsAsync()
    {
        Game.SetTutorialStep(TutorialStep.StepStarted);
        foreach (long species in new[] { 1, 2 })
        {
            await client.Pass(skill.Catch(StaticData.S.Creatures[species], CatchType.Tutorial, avatarChance: 0).Time);
            Done(await Game.TutorialCreatureCatchCompletedAsync(species, species, null, isCatched: true), "FirstCatch");
            await client.HearAllAsync();
        }

        Done(await Game.OpenTutorialChestAsync(new MapChestInfo { DataRef = TutorialChest }), "FirstChest");
        DebugEx.Assert(await Game.SetNicknameAndGenderAsync(new() { NewNickname = "Robot", CharacterDataRef = StaticData.S.CharactersIds[0] }));
        Game.SetTutorialStep(TutorialStep.Completed);
        await Game.ForceSaveProfileAsync();
        DebugEx.Assert(Game.LoadQuadsForLocation(client.Server.System.LastPlayerPosition!.Value));
        await client.HearAllAsync();
    }

    public async Task TakeBonusesAsync()
    {
        if (Me.Progress.Level >= Settings.MinLevelForDailyBonus && Game.IsDailyBonusAvailable())
            Done((await Game.TryGetDailyBonusAsync(allowVIPModeBonus: false))?.Reward, "DailyBonus");
        long now = GameplayTime.UtcTicks;
        if (Me.Items.AmuletBonus == null && Me.Items.LongBonus.IsVisible(now))
            Done(await Game.TryActivateLongBonusAsync(), "LongBonus");
        foreach (var running in Me.Items.PlayerEvents.ToList())
        {
            var data = StaticData.S.GatheringEvents.First(x => x.DataId == running.EventDataRef);
            var price = data.GetResource(running.CurrentStage, running.SlotResourcesDataRefs[running.CurrentStage]);
            if (!data.IsCooperativeEvent && Server.S.Logic.IsEventAvailable(data.DataId) && Me.GetResource(price.Type) >= price.Amount)
                Done(await Game.TryGetGatheringEventRewardAsync(data.DataId), "Event");
        }

        await Game.TryGenerateNewAdsGiftAsync();
        await client.HearAllAsync();
        if (Me.Items.AdsGift?.Slots.All(x => !x.IsRewarded) == true)
            Done(await Game.GetAdsGiftSlotRewardAsync(new() { AdsGiftSlotType = AdsGiftSlotType.Slot1 }), "AdsGift");
        await client.HearAllAsync();
    }

    public async Task WatchVideosAsync()
    {
        if (Game.IsAdsPrizeAvailable())
            Done(await Game.TryGetAdsPrizeAsync(), "AdsPrize");
        if (Game.IsRewardedVideoAvailable())
        {
            var bonus = new RewardList(RewardSourceType.VideoBonus, new RewardInfo { Type = RewardType.SoftCurrency, Amount = 20 });
            Done(await Game.ApplyBonusRewardsAsync(bonus, useVideo: true), "Video");
        }

        if (Me.Items.FreeSearchingAttempts > 0)
            Done(await Game.TryUseSearchingAttempt(), "Search");
        else
            await Game.RestoreSearchingAttemptsWithAds();
        await client.HearAllAsync();
    }

    /// <summary>Takes what quests and contracts have brought.</summary>
    public async Task FinishWorkAsync()
    {
        foreach (var quest in Me.Quests.Completed().ToList())
            Done((await Game.GetQuestRewardAsync(quest.DataRef)).Rewards, "Quest");
        await Game.CheckContractsUpdateAsync();
        await client.HearAllAsync();
        if (Game.CanReportCompletedContract())
            Done(await Game.ReportCompletedContractAsync(Me.Contracts.Contracts[0].TemplateDataRef), "Contract");
        await client.HearAllAsync();
    }

    /// <summary>Hands over what the robot was to bring to somebody; the way there is up to the caller.</summary>
    public async Task DeliverAsync()
    {
        Done(await Game.ReportCompletedContractAsync(Me.Contracts.Contracts[0].TemplateDataRef), "Contract");
        await client.HearAllAsync();
    }

    private static bool Has(ResPriceData? price) => price == null || Me.GetResource(price.Type) >= price.Amount;

    private void Done(RewardList? rewards, string deed)
    {
        if (rewards == null)
            throw new InvalidOperationException($"{deed} was refused");
        deeds.Add(deed);
    }

    private void Done(bool isDone, string deed) => Done(isDone ? new RewardList() : null, deed);
}
