using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Whether an ability can be raised by a level, and what that takes.</summary>
public sealed class AbilityUpgradeStatus(AbilityUpgradeStatus.ResultType result = AbilityUpgradeStatus.ResultType.None)
{
    [Flags]
    public enum ResultType
    {
        None = 0,
        CanUpgrade = 1,
        NotEnoughResources = 2,
        CreatureLevelRequired = 4,
        AlreadyMaxLevel = 8,
        CreatureNotCollected = 16,
        NoAbility = 32,
        UnspecifiedError = 256,
    }

    public ResultType Result { get; set; } = result;

    /// <summary>The price of the next level; missing when it is free.</summary>
    public UpgradePriceLevel? UpgradePriceLevel { get; set; }

    /// <summary>The creature's level that the next level needs.</summary>
    public int LevelRequired { get; set; }

    public bool CanUpgrade => Result == ResultType.CanUpgrade;

    public bool IsEnoughResources() => UpgradePriceLevel?.Resources.All(x => ClientProfile.S.GetResource(x.Type) >= x.Amount) ?? true;
}
