using OrvikClient.Logic;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Shows the way to who waits for the player's delivery, while it is long.</summary>
public sealed class ContractDeliveryReceiverPointerController : PointerController<ContractDeliveryReceiverPointerController>
{
    protected override float ShownFrom => Reach * 2;

    protected override float Reach => Client.S.Profile.CalcCatchingDistance() + StaticData.S.Settings.CreatureAndChestInteractionRadius;

    protected override Vector3? FindTarget() => MapPlaceManager.S?.DeliveryReceiverPlacePoint?.WorldPos;
}
