using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The player's side of the shop: what is on offer, what was bought.</summary>
[BinSerializable("d8dd9922-b0e3-40fa-ba14-71a87cca24ed")]
public class ProfileShop
{
    public long LastUpdateTimeUTC { get; set; }

    public bool WasHardCurrencyPurchased { get; set; }

    public List<ShopItemInfo> ShopItems { get; set; } = new(3);

    /// <summary>What was paid for with real money.</summary>
    public List<TransactionInfo> RealTransactions { get; set; } = new(3);

    /// <summary>Bonus packs that wait for their time, by id.</summary>
    public Dictionary<long, ProfileShopOfferContext> OffersContextMap = [];
}
