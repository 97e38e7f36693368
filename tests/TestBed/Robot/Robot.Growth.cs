using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

// What the player spends.
public sealed partial class Robot
{
    /// <summary>Improves whoever can be improved, the strongest first, and makes friends with new characters.</summary>
    public async Task GrowAsync()
    {
        Game.GetPlayerCollectionTopCreaturesData(out var creatures, int.MaxValue);
        foreach (long id in creatures.Select(x => x.DataRef))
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

        foreach (var character in StaticData.S.Characters.Values.Where(x => x.Unlock != null))
        {
            if (Game.CheckCharacterUnlock(character.DataId, out _, out _) == CharacterUnlockStatus.CanUnlock)
                Done(await Game.UnlockCharacterAsync(character.DataId), "Character");
            await client.HearAllAsync();
        }
    }

    public async Task UseItemsAsync()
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

    public async Task HatchAsync()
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

        await client.HearAllAsync();
    }

    public async Task ShopAsync()
    {
        foreach (var offer in Me.Shop.ShopItems.ToList())
        {
            if (!StaticData.S.ShopItems.TryGetValue(offer.DataRef, out var item) || offer.PreventPurchase || !item.AvailableToPlayer || item.RequiresVIPMode
                || (item.RequiresZeroEnergy && Me.GetResource(ResourceType.StoneEnergy) > 0)
                || !Me.Shop.IsActive(item, GameplayTime.UtcTicks)
                || Game.CheckItemPurchase(offer.DataRef, forVideoAdv: false) != ItemPurchaseStatus.CanBuy || !skill.Buys(item))
                continue;
            Done(await Game.PurchaseItemAsync(offer.DataRef, videoViewed: false) != null, "Buy" + item.Category);
            await client.HearAllAsync();
        }
    }
}
