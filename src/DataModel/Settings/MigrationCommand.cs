/*
 * Numbers the profile changes that a MigrationTableData can ask for. Numbering starts at 1, so an
 * unset command matches no member.
 */
namespace RuvAzor.Data;

public enum MigrationCommand
{
    GainRewards = 1,
    MigrateCreaturesV2 = 2,
    MigrateResetCampaigns = 3,
    MigrateGiveDragonEgg = 4,
    ResetShopItems = 5,
    MigrateGameUpdateRewardsFlag = 6,
    MigratePetCollection = 7,
    MigrateInfiniteDurationConsumables = 8,
    MigrationPetCollectionRemoveresources = 9,
}
