using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Rules;

namespace RuvAzor.Host;

/// <summary>Brings the live profile up to date with game data that is newer than its file.</summary>
internal sealed class ProfileMigrations(ServerProfile profile, ServerProfileController controller)
{
    private static readonly ResourceType DragonEgg = new("PetEgg_001");

    private static readonly LogCat Log = new("ServerProfile");

    private readonly Random random = MainThread.Current.Luck.NewRandom();

    /// <summary>Runs all changes of the table that are meant for profiles of this build, in the table's order.</summary>
    public void Apply(int buildVersion)
    {
        foreach (var entry in StaticData.S.Settings.MigrationTable ?? [])
        {
            if (entry.MinVersion < buildVersion)
                continue;
            profile.HasUnsavedChanges = true;
            Log.Log($"Apply migration: minver={entry.MinVersion} c={entry.Command}");
            Run(entry);
        }
    }

    private void Run(MigrationTableData entry)
    {
        switch (entry.Command)
        {
            case MigrationCommand.GainRewards:
                GainRewards(entry.Rewards);
                break;
            case MigrationCommand.MigrateCreaturesV2:
                RescaleCreatures();
                break;
            case MigrationCommand.MigrateResetCampaigns:
                profile.Campaign = new ProfileCampaign();
                break;
            case MigrationCommand.MigrateGiveDragonEgg:
                if (profile.Tutorial.IsTutorialCompleted && profile.GetResource(DragonEgg) == 0)
                    profile.ChangeResource(DragonEgg, 1);
                break;
            case MigrationCommand.ResetShopItems:
                profile.Shop.LastUpdateTimeUTC = 0;
                profile.Shop.ShopItems.Clear();
                break;
            case MigrationCommand.MigrateGameUpdateRewardsFlag:
                profile.Base.WasUpdatingGameRewardEverReceived = true;
                break;
            case MigrationCommand.MigratePetCollection:
                CollectChosenPet();
                break;
            case MigrationCommand.MigrateInfiniteDurationConsumables:
                MarkInfiniteItems();
                break;
            case MigrationCommand.MigrationPetCollectionRemoveresources:
                CollectPetsHeldAsResources();
                break;
            default:
                Log.LogError($"Unknown command {(int)entry.Command}");
                break;
        }
    }

    private void GainRewards(RewardDataList? data)
    {
        var rewards = new List<RewardInfo>();
        Server.S.Logic.GenerateRewards(data, random, rewards);
        controller.ApplyRewardsLogic(new RewardList(RewardSourceType.ProfileMigration, rewards));
    }

    private void RescaleCreatures()
    {
        foreach (var creature in profile.Collection.Creatures)
        {
            if (creature.CollectionState != CreatureCollectionState.Collected || !creature.DataRef.NeedsLevelsV2(out var species))
                continue;
            creature.Level = species.ToLevelV2(creature.Level);
            species.ToLevelsV2(creature.Abilities);
        }
    }

    /// <summary>There used to be one pet only, the chosen one. An egg that was being hatched goes back to the player.</summary>
    private void CollectChosenPet()
    {
        var player = profile.Base;
        if (player.PetId is not { } petId || profile.Collection.GetPet(petId) != null)
            return;

        Collect(StaticData.S.Pets[petId], count: 1);
        if (player.LastIncubationEggTypeId is { } eggId && StaticData.S.GetEggResourceType(eggId) is { } egg)
            profile.ChangeResource(egg, 1);
        player.LastIncubationTimeUTCTicks = 0;
        player.StartIncubationSpeedUpTimeUTCTicks = 0;
        player.IncubationTimeSpendSeconds = 0;
        player.LastIncubationEggTypeId = null;
    }

    private void MarkInfiniteItems()
    {
        foreach (var item in StaticData.S.ConsumableItems.Values.Where(x => x.InfiniteDuration))
        {
            foreach (var held in profile.Items.ActiveItems.Where(x => x.Type == item.Type))
                held.IsInfiniteDuration = true;
            if (profile.GetResource(item.Resource) is > 1 and var amount)
                profile.ChangeResource(item.Resource, 1 - amount);
        }
    }

    private void CollectPetsHeldAsResources()
    {
        foreach (var pet in StaticData.S.Pets.Values)
        {
            int amount = profile.GetResource(pet.PetType);
            if (amount <= 0)
                continue;
            if (profile.Collection.GetPet(pet.DataId) is { } collected)
                collected.Count = amount;
            else
                Collect(pet, amount);
            profile.ChangeResource(pet.PetType, -amount);
        }
    }

    private void Collect(PetData pet, int count) =>
        profile.Collection.Pets = [.. profile.Collection.Pets, new CollectedPetInfo { DataRef = pet.DataId, Count = count, Level = pet.BaseLevel }];
}
