/*
 * Keeps the earliest activation time of an offer, as a value in ProfileShop.OffersContextMap.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("9ad8c287-59e5-4786-ade0-37481eb83201")]
public class ProfileShopOfferContext
{
    public long MinActivationTimeUTC { get; set; }
}
