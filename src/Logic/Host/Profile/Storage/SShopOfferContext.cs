/*
 * Stores one entry of the shop's offer dictionary, with the key as dataRef.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>When an offer may come back.</summary>
public struct SShopOfferContext
{
    public long dataRef;

    /// <summary>
    /// A time to come, so TimesAhead moves it back by the clock's error, but not before now.
    /// </summary>
    public long minActivationTimeUTC;

    public static SShopOfferContext FromClientInfo(KeyValuePair<long, ProfileShopOfferContext> x) => new()
    {
        dataRef = x.Key,
        minActivationTimeUTC = x.Value.MinActivationTimeUTC,
    };

    public readonly ProfileShopOfferContext ToClientInfo() => new() { MinActivationTimeUTC = minActivationTimeUTC };
}
