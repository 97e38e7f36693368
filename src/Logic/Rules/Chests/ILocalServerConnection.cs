using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Opens a chest on the map; nothing when it cannot be opened.</summary>
    Task<ChestOpenedRes?> OpenChestAsync(MapItemDesc mapItemDesc);

    Task<ChestOpenedRes?> OpenPointOfInterestChestAsync(MapItemDesc mapItemDesc);

    Task<ChestOpenedRes?> ObtainClickableItemAsync(MapItemDesc mapClickableItem);

    /// <summary>Collects what the player's pet has dug up; the item exists on the client alone.</summary>
    Task<ChestOpenedRes> ObtainFakeClickableItemAsync(MapItemDesc mapClickableItem);

    Task<ChestOpenedRes?> ObtainPointOfInterestClickableItemAsync(MapItemDesc mapItemDesc);
}
