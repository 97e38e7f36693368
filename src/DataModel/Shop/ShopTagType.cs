/*
 * Labels a shop item; unset means None, so no label.
 */
namespace RuvAzor.Data;

public enum ShopTagType
{
    None = 0,
    BestPurchase = 1,
    Hit = 2,
}
