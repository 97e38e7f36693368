using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Opens a chest on the map; nothing when it cannot be opened.</summary>
    Task<ChestOpenedRes?> OpenChestAsync(MapItemDesc mapItemDesc);

    /// <summary>Opens the chest of the first steps, which the client itself has put on the map.</summary>
    Task<RewardList?> OpenTutorialChestAsync(MapChestInfo chest);

    Task<ChestOpenedRes?> OpenPointOfInterestChestAsync(MapItemDesc mapItemDesc);

    Task<ChestOpenedRes?> ObtainClickableItemAsync(MapItemDesc mapClickableItem);

    /// <summary>Collects what the player's pet has dug up; the item exists on the client alone.</summary>
    Task<ChestOpenedRes> ObtainFakeClickableItemAsync(MapItemDesc mapClickableItem);

    Task<ChestOpenedRes?> ObtainPointOfInterestClickableItemAsync(MapItemDesc mapItemDesc);
}
