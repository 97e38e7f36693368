using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<UnlockCharacterRes> UnlockCharacterAsync(long dataRef) => throw new NotImplementedException();

    public Task SetLastIncubationTimeUTC() => throw new NotImplementedException();

    public Task UpdateIncubationAsync() => throw new NotImplementedException();

    public Task GetIncubatedPetAsync() => throw new NotImplementedException();

    public Task<bool> ActivatePet(long petId) => throw new NotImplementedException();

    public Task SpeedUpIncubationAsync() => throw new NotImplementedException();

    public float GetIncubationSecondsLeft(PetEggItemData eggData) => throw new NotImplementedException();

    /// <summary>Repairs an incubation of which only the spent time is known; true when it did.</summary>
    internal static bool ResetIncubationTimeSpendSeconds() => throw new NotImplementedException();
}
