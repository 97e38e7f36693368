using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The characters that the player can be.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Whether a character can be unlocked, and what that costs.</summary>
    public CharacterUnlockStatus CheckCharacterUnlock(long dataRef, out ResourceType currency, out int currencyCost)
    {
        currency = ResourceType.SoftCurrency;
        currencyCost = 0;
        if (!StaticData.S.Characters.TryGetValue(dataRef, out var data))
        {
            Log.LogError($"Character data #{dataRef} not found");
            return CharacterUnlockStatus.UnspecifiedError;
        }

        if (data.IsUnavailable)
            return CharacterUnlockStatus.NotAvailable;
        if (Player.Base.UnlockedCharacters.Contains(dataRef))
            return CharacterUnlockStatus.AlreadyUnlocked;
        if (data.Unlock is not { } price)
            return CharacterUnlockStatus.CanUnlock;
        currency = price.Type;
        currencyCost = price.Amount;
        return Player.GetResource(currency) >= currencyCost
            ? CharacterUnlockStatus.CanUnlock
            : CharacterUnlockStatus.CanUnlock | CharacterUnlockStatus.NotEnoughCurrency;
    }

    public async Task<bool> UnlockCharacterAsync(long dataRef)
    {
        var reply = await localConnection.UnlockCharacterAsync(dataRef);
        if (reply.IsSuccessful)
            Player.Base.UnlockedCharacters = [.. reply.UnlockedCharacters];
        return reply.IsSuccessful;
    }

    /// <summary>The player's new name and character, as far as given.</summary>
    public async Task<bool> SetNicknameAndGenderAsync(SetNicknameAndGenderReq req)
    {
        bool isChanged = await localConnection.SetNicknameAndGenderAsync(req);
        if (isChanged)
        {
            if (!string.IsNullOrEmpty(req.NewNickname))
                Player.Base.Nickname = req.NewNickname;
            Player.Base.CharacterDataRef = req.CharacterDataRef ?? Player.Base.CharacterDataRef;
        }

        Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.Base);
        return isChanged;
    }
}
