using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Play;

/// <summary>Plays like a player who takes everything that the game offers, and taps on nothing else. It knows the client only.</summary>
/// <param name="client">The game.</param>
/// <param name="deeds">Where it writes down what it has done.</param>
internal sealed partial class Robot(TestClient client, List<string> deeds)
{
    private static readonly TimeSpan CatchTime = TimeSpan.FromSeconds(30);

    private static ClientProfile Me => ClientProfile.S;

    private static SettingsData Settings => StaticData.S.Settings;

    private static IReadOnlyList<MapQuad> Map => Server.S.Map.AllQuads;

    private ClientProfileController Game => client.Profile;

    public async Task TakeFirstStepsAsync()
    {
        Game.SetTutorialStep(TutorialStep.StepStarted);
        Done(await Game.TutorialCreatureCatchCompletedAsync(1, 1, null, isCatched: true), "FirstCatch");
        Assert.True(await Game.SetNicknameAndGenderAsync(new() { NewNickname = "Robot", CharacterDataRef = StaticData.S.CharactersIds[0] }));
        Game.SetTutorialStep(TutorialStep.Completed);
        await Game.ForceSaveProfileAsync();
        Assert.True(Game.LoadQuadsForLocation(client.Server.System.LastPlayerPosition!.Value));
    }

    /// <summary>Plays for so many rounds, each of them a few minutes long.</summary>
    public async Task PlayAsync(int rounds)
    {
        Func<Task>[] acts =
        [
            TakeBonusesAsync, CatchAsync, CollectAsync, VisitPlaceAsync, GrowAsync, UseItemAsync, HatchAsync, ShopAsync, WatchVideosAsync, FightAsync,
            FightOnMapAsync, AdventureAsync, WorkAsync, WalkAsync,
        ];
        for (int i = 0; i < rounds; i++)
        {
            foreach (var act in acts)
            {
                await act();
                await client.HearAllAsync();
            }

            // Every fifth round is played in the other world.
            if (i % 5 >= 3)
                await Game.ChangeMapLayerAsync(i % 5 == 3 ? MapLayerType.StoneWorld : MapLayerType.Ground);
            await client.HearAllAsync();
        }
    }

    private static bool Has(ResPriceData? price) => price == null || Me.GetResource(price.Type) >= price.Amount;

    private void Done(RewardList? rewards, string deed)
    {
        Assert.NotNull(rewards);
        deeds.Add(deed);
    }

    private void Done(bool isDone, string deed) => Done(isDone ? new RewardList() : null, deed);

    private async Task TakeBonusesAsync()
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
    }

    private async Task CatchAsync()
    {
        var creatures = Map.SelectMany(x => x.Dynamic.Creatures).Where(
            x => x.Mode is not (MapCreatureMode.Exorcism or MapCreatureMode.ExorcismGlobalEvent) || Me.GetResource(ResourceType.ExorcismAmulet) > 0);
        foreach (var creature in creatures.DistinctBy(x => x.Mode).ToList())
        {
            var type = creature.Mode switch
            {
                MapCreatureMode.RescuedCharacter => CatchType.RescuedCharacter,
                MapCreatureMode.Exorcism => CatchType.Exorcism,
                MapCreatureMode.PowerMeter => CatchType.PowerMeter,
                MapCreatureMode.ExorcismGlobalEvent => CatchType.ExorcismGlobalEvent,
                _ => CatchType.Default,
            };
            await Game.ViewCreatureAsync(creature.DataRef);
            Assert.True(await Game.MapCreatureCatchBeginAsync(creature.DataRef, type, creature.ToDesc()));
            await client.Pass(CatchTime);
            ResourceInfo[] spent = [new() { Type = ResourceType.ExplosionBomb, Count = Math.Min(1, Me.GetResource(ResourceType.ExplosionBomb)) }];
            Done(
                await Game.CreatureCatchCompletedAsync(creature.DataRef, type, spent, isCatched: true, creature.Mode, isPOICapture: false),
                $"Catch{creature.Mode}");
        }
    }

    private async Task CollectAsync()
    {
        if (Map.SelectMany(x => x.Dynamic.Chests).FirstOrDefault(x => !x.IsOpened) is { } chest)
            Done(await Game.OpenChestAsync(chest), "Chest");
        if (Map.SelectMany(x => x.Dynamic.ClickableItems).FirstOrDefault(x => !x.IsObtained) is { } item)
            Done(await Game.ObtainClickableItemAsync(item), "Find");
    }

    private async Task GrowAsync()
    {
        foreach (long id in Me.Collection.Creatures.Select(x => x.DataRef).ToList())
        {
            if (Game.CheckCreatureUpgrade(id, out _, out _) == CreatureUpgradeStatus.CanUpgrade)
                Done((await Game.UpgradeCreatureAsync(id))?.Rewards, "Upgrade");
            await client.HearAllAsync();
            foreach (var ability in new[] { CreatureAbilityType.Additional, CreatureAbilityType.Ultimate })
            {
                if (Game.CanUpgradeAnyAbilityNow(id) && Game.CheckAbilityUpgrade(id, ability).CanUpgrade)
                    Done(await Game.UpgradeCreatureAbilityAsync(id, ability), "Ability");
                await client.HearAllAsync();
            }

            if (Me.Progress.Level >= Settings.CreaturesStarRatingIncreaseMinPlayerLevel
                && Game.AreConditionsToIncreaseCreatureStarRatingMet(id) && Game.IsEnoughResourcesForStarRatingIncrease(id))
                Done(await Game.IncreaseCreatureStarRating(id), "Star");
            await client.HearAllAsync();
        }

        foreach (long character in StaticData.S.CharactersIds)
        {
            if (Game.CheckCharacterUnlock(character, out _, out _) == CharacterUnlockStatus.CanUnlock)
                Done(await Game.UnlockCharacterAsync(character), "Character");
            await client.HearAllAsync();
        }
    }

    private async Task UseItemAsync()
    {
        foreach (var item in StaticData.S.ConsumableItems.Values)
        {
            // Eggs go into the incubator, and amulets are used up by their battles.
            if (item.Type is ConsumableItemType.PetEgg or ConsumableItemType.Amulet or ConsumableItemType.Teleport
                || Me.GetResource(item.Resource) == 0 || !Game.CheckConsumableItemForUsing(item.Resource, out _, out _))
                continue;
            await Game.UseConsumableItemAsync(item.Resource);
            Done(true, "Use" + item.Type);
            await client.HearAllAsync();
        }
    }

    private async Task HatchAsync()
    {
        if (Me.Base.LastIncubationEggTypeId is { } eggId)
        {
            var egg = StaticData.S.GetPetEggItemData(eggId)!;
            if (Game.IsIncubationFinished(egg))
            {
                await Game.GetIncubatedPetAsync();
                await client.HearAllAsync();
                await Game.ActivatePet(egg.PetId);
                Done(Game.IsPetUnlock(egg.PetId) && Me.Base.PetId == egg.PetId, "Pet");
            }
            else if (Game.IsIncubationSpeedUpReady(egg))
            {
                await Game.SpeedUpIncubationAsync();
            }
        }
        else if (Game.IsIncubationAvailable())
        {
            var egg = StaticData.S.ConsumableItems.Values.First(
                x => x.Type == ConsumableItemType.PetEgg && Me.GetResource(x.Resource) > 0 && !Game.IsPetUnlock(x.Get<PetEggItemData>()!.PetId));
            Done(await Game.UseConsumableItemAsync(egg.Resource) != null, "Egg");
        }
    }

    private async Task ShopAsync()
    {
        foreach (var offer in Me.Shop.ShopItems.ToList())
        {
            if (!StaticData.S.ShopItems.TryGetValue(offer.DataRef, out var item) || offer.PreventPurchase || item.Price?.Type == PriceType.Real
                || !Me.Shop.IsActive(item, GameplayTime.UtcTicks)
                || Game.CheckItemPurchase(offer.DataRef, forVideoAdv: false) != ItemPurchaseStatus.CanBuy)
                continue;
            Done(await Game.PurchaseItemAsync(offer.DataRef, videoViewed: false) != null, "Buy" + item.Category);
            await client.HearAllAsync();
        }
    }
}
