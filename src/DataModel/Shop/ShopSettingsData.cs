/*
 * Holds the shop's timings in whole minutes and the factor for the reward of a first hard currency
 * purchase. A fresh record has 0 for all three, so the factor must be supplied.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class ShopSettingsData : Record
{
    public int ShopItemFreeTimeoutMinutes { get; set; }

    public int ShopUpdateMinutes { get; set; }

    public float FirstHardCurrencyPurchaseRewardMultiplier { get; set; }

    protected override void Fields(FieldStream f)
    {
        ShopItemFreeTimeoutMinutes = f.Int32(ShopItemFreeTimeoutMinutes);
        ShopUpdateMinutes = f.Int32(ShopUpdateMinutes);
        FirstHardCurrencyPurchaseRewardMultiplier = f.Float32(FirstHardCurrencyPurchaseRewardMultiplier);
    }
}
