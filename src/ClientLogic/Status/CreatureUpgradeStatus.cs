/*
 * Answers an upgrade check in separate bits: CanUpgrade with NotEnoughCurrency is 3, which
 * CanUpgradeNow still accepts.
 */
namespace OrvikClient.Logic;

[Flags]
public enum CreatureUpgradeStatus
{
    None = 0,
    CanUpgrade = 1,
    NotEnoughCurrency = 2,
    NotEnoughCreaturesCount = 4,
    AlreadyMaxLevel = 8,
    CreatureNotCollected = 16,
    PlayerMaxLevel = 32,
    PlayerNeedLevel = 64,
    UnspecifiedError = 256,
}
