/*
 * Answers an unlock check in separate bits, so that reasons can be combined.
 */
namespace OrvikClient.Logic;

[Flags]
public enum CharacterUnlockStatus
{
    None = 0,
    CanUnlock = 1,
    NotEnoughCurrency = 2,
    NotAvailable = 4,
    AlreadyUnlocked = 8,
    UnspecifiedError = 16,
}
