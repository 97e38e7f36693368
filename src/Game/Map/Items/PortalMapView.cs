using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>The way to the other world.</summary>
public sealed class PortalMapView : BaseMapItemView<MapPortalInfo, PortalData, PortalView>
{
    /// <summary>A gate is higher than whoever stands before it: its middle is looked at.</summary>
    private const float MiddleHeight = 3.2f;

    public override bool TutorialMarkerVisible => false;

    public override bool IsPointOfInterest => true;

    public override float GetCameraTargetPosHeightOffset() => MiddleHeight;

    protected override PortalData? FindData(MapPortalInfo info)
    {
        if (!StaticData.S.Portals.TryGetValue(info.DataRef, out var data))
            Log.LogError($"Cannot load portal data #{info.DataRef}");
        return data;
    }

    protected override PortalView? SpawnModel(PortalData data)
    {
        var parameters = GlobalSettings.S.Portals[data];
        var portal = parameters == null ? null : GlobalSettings.S.SpawnPortal(parameters, Place.ObjectRef);
        portal?.Node.SetLocalScale(parameters!.mapScale);
        return portal;
    }

    protected override void OnModelCreated(PortalData data, PortalView model)
    {
        MapPlaceManager.S.PlayAppearFx(Place.ObjectRef);
        CreateHint();
        Place.SetPortalCollider();
    }

    /// <summary>It turned to the camera while it was looked at.</summary>
    protected override void UpdateState()
    {
        base.UpdateState();
        if (!IsSelected)
            Place.SetZeroDirection();
    }

    protected override void Leave(PortalView model) => MapPlaceManager.S.OrNone()?.PlayDisappearFxAndDelete(model);
}
