using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Pets and the incubator that they hatch in.</summary>
public sealed partial class ClientProfileController
{
    public bool IsPetUnlock(long petId) => Player.Collection.GetPet(petId) != null;

    public List<PetData> GetLockPets() => [.. StaticData.S.Pets.Values.Where(x => !IsPetUnlock(x.DataId))];

    /// <summary>Whether the player has an egg of a pet that is still missing.</summary>
    public bool IsIncubationAvailable()
    {
        if (Player.Progress.Level < StaticData.S.Settings.MinLevelForIncubation)
            return false;
        foreach (var resource in StaticData.S.GetResourcesByLogicalType(ResourceLogicalType.DragonEgg))
        {
            if (Player.GetResource(resource.Type) >= 1
                && resource.Type.TryToConsumableData(out var item) && item.Type == ConsumableItemType.PetEgg
                && item.Get<PetEggItemData>() is { } egg && StaticData.S.Pets.TryGetValue(egg.PetId, out var pet)
                && Player.GetResource(pet.PetType) < 1)
                return true;
        }

        return false;
    }

    public bool IsFirstTimeIncubation() => Player.Base is
    { PetId: null, LastIncubationEggTypeId: null, LastIncubationTimeUTCTicks: <= 0, IncubationTimeSpendSeconds: <= 0 };

    public bool IsIncubationFinished(PetEggItemData? eggData)
    {
        if (eggData != null)
            return TimeSpan.FromHours(eggData.IncubationTotalTimeHours).TotalSeconds <= Player.Base.IncubationTimeSpendSeconds;
        Log.LogError("There is no egg data");
        return false;
    }

    public bool IsIncubationSpeedUpReady(PetEggItemData? eggData)
    {
        long last = Player.Base.StartIncubationSpeedUpTimeUTCTicks;
        return eggData != null
            && (last == 0 || GameplayTime.UtcTicks - last >= TimeSpan.FromHours(eggData.IncubationSpeedUpCoolDownTimeHours).Ticks);
    }

    /// <summary>Negative when the egg is due.</summary>
    public float GetIncubationSecondsLeft(PetEggItemData eggData) => localConnection.GetIncubationSecondsLeft(eggData);

    /// <summary>Starts the incubation now.</summary>
    public void SetLastIncubationTimeUTC() => localConnection.SetLastIncubationTimeUTC().RunInParrallel(configureAwait: true);

    /// <summary>Takes the hatched pet out of the incubator; false when there is none.</summary>
    public async Task<bool> GetIncubatedPetAsync() => await localConnection.GetIncubatedPetAsync();

    /// <summary>The rules don't ask whether it is time for it yet, so the next one who does must know at once.</summary>
    public async Task SpeedUpIncubationAsync()
    {
        await localConnection.SpeedUpIncubationAsync();
        Player.Base.StartIncubationSpeedUpTimeUTCTicks = GameplayTime.UtcTicks;
    }

    public async Task ActivatePet(long petId)
    {
        if (await localConnection.ActivatePet(petId))
            Player.Base.PetId = petId;
    }
}
