/*
 * Unlocks characters, chooses the active pet, and upgrades or restocks pets. The two async methods
 * save the profile themselves. UpgradePetAsync and AddIncubatedDragonToConsumableItems only change
 * it in memory and report that, so their caller has to save.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<UnlockCharacterRes> UnlockCharacterAsync(long dataRef)
    {
        var player = ServerProfile.S.Base;
        if (!StaticData.S.Characters.TryGetValue(dataRef, out var character))
            return Refused($"Character data #{dataRef} not found");
        if (character.IsUnavailable)
            return Refused($"Characters unlock #{dataRef} is unavailable");
        if (player.UnlockedCharacters.Contains(dataRef))
            return Refused($"Characters #{dataRef} has been already unlocked");

        // A character without a price is free. The price is taken only after all other checks, so
        // a refusal costs nothing.
        if (character.Unlock is { } price)
        {
            if (ServerProfile.S.GetResource(price.Type) < price.Amount)
                return Refused($"not enought currency {price.Type} in amount {price.Amount}");
            ServerProfile.S.ChangeResource(price.Type, -price.Amount);
        }

        player.UnlockedCharacters = [.. player.UnlockedCharacters, dataRef];
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress);
        return new UnlockCharacterRes { IsSuccessful = true, UnlockedCharacters = player.UnlockedCharacters };

        // Refuse may give null for a class, so an empty response stands in and callers get an
        // object in each case.
        static UnlockCharacterRes Refused(string reason) => Refuse<UnlockCharacterRes>(reason) ?? new UnlockCharacterRes();
    }

    public async Task<bool> ActivatePet(long petId)
    {
        ServerProfile.S.Base.PetId = petId;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
        return true;
    }

    /// <summary>Pays a pet's next level with copies of it, of which one stays. The caller announces the parts.</summary>
    public ProfileUpdateFlags UpgradePetAsync(CollectedPetInfo petInfo)
    {
        // The price is read at the current level: index 3 holds the step from level 3 to 4, and no
        // entry means no further upgrade. NumUpgrades limits the level only when it is at least 1.
        if (StaticData.S.GetPetData(petInfo.DataRef) is not { } pet
            || StaticData.S.PetLevels.ElementAtOrDefault(petInfo.Level)?.UpgradeData is not { } price
            || (pet.NumUpgrades >= 1 && petInfo.Level >= pet.NumUpgrades)
            || ServerProfile.S.Progress.Level < pet.NeedLevel
            || petInfo.Count < price.Pets)
        {
            return ProfileUpdateFlags.None;
        }

        petInfo.Level++;
        // One copy stays as the pet itself: with 7 copies and a price of 5, 7 + 1 - 5 = 3 remain.
        // The resource changes by the same amount, so the two move together.
        petInfo.Count += 1 - price.Pets;
        ServerProfile.S.ChangeResource(pet.PetType, 1 - price.Pets);
        return ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection;
    }

    /// <summary>Gives the active pet its resource when it has none; true when it did. The caller announces the part.</summary>
    public bool AddIncubatedDragonToConsumableItems()
    {
        // The pet must be both known and in the collection, and its resource exactly 0; a second
        // call therefore adds nothing while the first unit is still there.
        if (ServerProfile.S.Base.PetId is not { } petId
            || StaticData.S.GetPetData(petId) is not { } pet
            || ServerProfile.S.Collection.GetPet(petId) == null
            || ServerProfile.S.GetResource(pet.PetType) != 0)
        {
            return false;
        }

        ServerProfile.S.ChangeResource(pet.PetType, 1);
        return true;
    }
}
