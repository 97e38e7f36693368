/*
 * Numbers the shop's categories from 1, so an unset category matches none.
 */
namespace RuvAzor.Data;

public enum ShopCategoryType
{
    SoftCurrency = 1,
    HardCurrency = 2,
    Consumables = 3,
    PowerUps = 4,
    Chests = 5,
    BonusPacks = 6,
    SpecialOffers = 7,
    VIP = 8,
    EnergyRestorationOffer = 9,
}
