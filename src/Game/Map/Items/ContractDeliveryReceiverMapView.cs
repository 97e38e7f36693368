using OrvikClient.Data;
using OrvikClient.Figures;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Who waits for the player's delivery.</summary>
public sealed class ContractDeliveryReceiverMapView : BaseCharacterMapView<MapContractDeliveryReceiverInfo, ContractTemplateData>
{
    public override bool TutorialMarkerVisible => false;

    public override bool IsPointOfInterest => true;

    /// <summary>Only for who has something to deliver in time.</summary>
    public override bool CanInteract => base.CanInteract
        && Data!.Type == ContractTypes.Delivery
        && ClientProfile.S.Contracts.Contracts.FirstOrDefault() is { } contract
        && !contract.IsExpired(GameplayTime.UtcTicks);

    public override float MinInteractionDistance => Client.S.Profile.CalcCatchingDistance();

    protected override ContractTemplateData? FindData(MapContractDeliveryReceiverInfo info)
    {
        if (!StaticData.S.ContractTemplates.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load contract template data #{info.DataRef}");
        return data;
    }

    protected override CharacterView? SpawnModel(ContractTemplateData data)
    {
        var receiver = Spawn(GlobalSettings.S.LoadContractGiverView(data.DeliveryReceiverPrefabName), 1);
        if (receiver == null)
            Log.LogError($"Failed to load contract delivery receiver prefab {data.DeliveryReceiverPrefabName}!");
        receiver?.SetVisibleMagicWand(false);
        return receiver;
    }

    protected override void OnModelCreated(ContractTemplateData data, CharacterView model)
    {
        CreateHint();
        Place.SetContractDeliveryReceiverCollider(data.DeliveryReceiverHintHeightOffset);
    }

    /// <summary>It turned to the camera while it was looked at.</summary>
    protected override void UpdateState()
    {
        base.UpdateState();
        if (!IsSelected)
            Place.SetZeroDirection();
    }
}
