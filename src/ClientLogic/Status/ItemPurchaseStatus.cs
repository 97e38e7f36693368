/*
 * Names a single outcome, not combinable flags; the default value is CanBuy.
 */
namespace OrvikClient.Logic;

public enum ItemPurchaseStatus
{
    CanBuy = 0,
    NotEnoughResource = 1,
    ItemNotFound = 2,
    NoRewards = 3,
    IsNotActive = 4,
    AlreadyPurchased = 5,
    UnknownCurrency = 6,
}
