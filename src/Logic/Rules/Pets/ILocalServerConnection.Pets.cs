using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    Task<UnlockCharacterRes> UnlockCharacterAsync(long dataRef);

    /// <summary>Starts the incubation now.</summary>
    Task SetLastIncubationTimeUTC();

    /// <summary>Called every second while an egg lies in the incubator.</summary>
    Task UpdateIncubationAsync();

    /// <summary>Takes the hatched pet out of the incubator; false when there is none.</summary>
    Task<bool> GetIncubatedPetAsync();

    Task<bool> ActivatePet(long petId);

    Task SpeedUpIncubationAsync();

    /// <summary>Negative when the egg is due.</summary>
    float GetIncubationSecondsLeft(PetEggItemData eggData);
}
