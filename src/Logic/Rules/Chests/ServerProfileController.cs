/*
 * Gives the chest and clickable-item operations bodies that throw NotImplementedException as soon
 * as they are called, before a task is returned, so a caller meets the exception at the call and
 * not at the await.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<ChestOpenedRes?> OpenChestAsync(MapItemDesc mapItemDesc) => throw new NotImplementedException();

    public Task<ChestOpenedRes?> OpenPointOfInterestChestAsync(MapItemDesc mapItemDesc) => throw new NotImplementedException();

    public Task<ChestOpenedRes?> ObtainClickableItemAsync(MapItemDesc mapClickableItem) => throw new NotImplementedException();

    public Task<ChestOpenedRes> ObtainFakeClickableItemAsync(MapItemDesc mapClickableItem) => throw new NotImplementedException();

    public Task<ChestOpenedRes?> ObtainPointOfInterestClickableItemAsync(MapItemDesc mapItemDesc) => throw new NotImplementedException();
}
