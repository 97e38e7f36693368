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

        if (character.Unlock is { } price)
        {
            if (ServerProfile.S.GetResource(price.Type) < price.Amount)
                return Refused($"not enought currency {price.Type} in amount {price.Amount}");
            ServerProfile.S.ChangeResource(price.Type, -price.Amount);
        }

        player.UnlockedCharacters = [.. player.UnlockedCharacters, dataRef];
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress);
        return new UnlockCharacterRes { IsSuccessful = true, UnlockedCharacters = player.UnlockedCharacters };

        static UnlockCharacterRes Refused(string reason) => Refuse<UnlockCharacterRes>(reason) ?? new UnlockCharacterRes();
    }

    public async Task<bool> ActivatePet(long petId)
    {
        ServerProfile.S.Base.PetId = petId;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
        return true;
    }
}
