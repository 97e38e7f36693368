namespace OrvikClient.Logic;

public static class CreatureUpgradeStatusExtensions
{
    /// <summary>True when at most the money is missing.</summary>
    public static bool CanUpgradeNow(this CreatureUpgradeStatus s) =>
        (s | CreatureUpgradeStatus.NotEnoughCurrency) == (CreatureUpgradeStatus.CanUpgrade | CreatureUpgradeStatus.NotEnoughCurrency);
}
