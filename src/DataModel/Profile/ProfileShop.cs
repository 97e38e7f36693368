using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("d8dd9922-b0e3-40fa-ba14-71a87cca24ed")]
public class ProfileShop
{
    public long LastUpdateTimeUTC { get; set; }

    public bool WasHardCurrencyPurchased { get; set; }

    public List<ShopItemInfo> ShopItems { get; set; } = [];

    public List<TransactionInfo> RealTransactions { get; set; } = [];

    public Dictionary<long, ProfileShopOfferContext> OffersContextMap { get; set; } = [];
}
