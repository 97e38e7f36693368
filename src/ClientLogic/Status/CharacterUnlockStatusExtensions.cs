namespace OrvikClient.Logic;

public static class CharacterUnlockStatusExtensions
{
    /// <summary>True when at most the money is missing.</summary>
    public static bool CanUnlockNow(this CharacterUnlockStatus s) =>
        (s | CharacterUnlockStatus.NotEnoughCurrency) == (CharacterUnlockStatus.CanUnlock | CharacterUnlockStatus.NotEnoughCurrency);
}
