/*
 * Declares shop calls of the controller whose bodies throw NotImplementedException before any
 * profile or shop state is touched.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<PurchaseItemRes?> PurchaseItemAsync(long dataRef, bool videoViewed) => throw new NotImplementedException();

    public Task<bool> CheckAndUpdateShopItemsAsync() => throw new NotImplementedException();

    public void AllowShopUpdate(bool allow) => throw new NotImplementedException();
}
