namespace RuvAzor.Rules;

/// <summary>Why the rules may refuse a creature's next level.</summary>
[Flags]
public enum CreatureUpgradeStatus
{
    CanUpgrade = 0,
    NotEnoughSoftCurrency = 1,
    NotEnoughCreaturesCount = 2,
    AlreadyMaxLevel = 4,
    CreatureNotCollected = 8,
    UnspecifiedError = 256,
}
