namespace OrvikClient.Map;

/// <content>What can be tapped: each kind of thing has its own size, and its hint its own height.</content>
public sealed partial class PlaceView
{
    private readonly MapPlaceCollider creatureCollider;
    private readonly Node creatureHintPos;
    private readonly MapPlaceCollider bossCollider;
    private readonly MapPlaceCollider contractGiverCollider;
    private readonly MapPlaceCollider contractDeliveryReceiverCollider;
    private readonly MapPlaceCollider chestCollider;
    private readonly Node chestHintPos;
    private readonly MapPlaceCollider clickableItemCollider;
    private readonly Node clickableItemHintPos;
    private readonly MapPlaceCollider duelistCollider;
    private readonly Node duelistHintPos;
    private readonly MapPlaceCollider portalCollider;
    private readonly Node portalHintPos;

    /// <summary>That of a model which brings its own.</summary>
    [NotCopied]
    private MapPlaceCollider? ownCollider;

    [field: NotCopied]
    public event Action? OnClick;

    private MapPlaceCollider[] FixedColliders =>
    [
        creatureCollider, bossCollider, contractGiverCollider, contractDeliveryReceiverCollider, chestCollider, clickableItemCollider, duelistCollider,
        portalCollider,
    ];

    public void SetCreatureCollider(Vector3 worldCenterPos, float hintHeightOffset)
    {
        Use(creatureCollider);
        creatureCollider.Node.Position = worldCenterPos;
        PlaceHint(creatureHintPos, hintHeightOffset);
    }

    public void SetBossCollider(Vector3 worldCenterPos, float hintHeightOffset)
    {
        Use(bossCollider);
        bossCollider.Node.Position = worldCenterPos;
        RaiseHint(hintHeightOffset);
    }

    public void SetContractGiverCollider(float hintHeightOffset)
    {
        Use(contractGiverCollider);
        RaiseHint(hintHeightOffset);
    }

    public void SetContractDeliveryReceiverCollider(float hintHeightOffset)
    {
        Use(contractGiverCollider, contractDeliveryReceiverCollider);
        RaiseHint(hintHeightOffset);
    }

    public void SetChestCollider()
    {
        Use(chestCollider);
        PlaceHint(chestHintPos);
    }

    public void SetClickableItemCollder()
    {
        Use(clickableItemCollider);
        PlaceHint(clickableItemHintPos);
    }

    public void SetDuelistCollider()
    {
        Use(duelistCollider);
        PlaceHint(duelistHintPos);
    }

    public void SetPortalCollider()
    {
        Use(portalCollider);
        PlaceHint(portalHintPos);
    }

    public void SetPointOfInterestCollder(MapPlaceCollider pointOfInterestCollider, float hintHeightOffset) =>
        UseOwn(pointOfInterestCollider, hintHeightOffset);

    public void SetMineShaftCollder(MapPlaceCollider mineShaftCollider, float hintHeightOffset) => UseOwn(mineShaftCollider, hintHeightOffset);

    /// <summary>The player has tapped on it, or on its label.</summary>
    public void Click() => OnClick?.Invoke();

    private void UseOwn(MapPlaceCollider collider, float hintHeightOffset)
    {
        Use();
        if (ownCollider.IsAlive())
            ownCollider.OnClick -= Click;
        ownCollider = collider;
        collider.OnClick += Click;
        RaiseHint(hintHeightOffset);
    }

    private void Use(params ReadOnlySpan<MapPlaceCollider> wanted)
    {
        foreach (var collider in FixedColliders)
            collider.Owner.SetActive(wanted.Contains(collider));
    }

    private void PlaceHint(Node place, float heightOffset = 0) => hintRef.LocalPosition = place.LocalPosition + Vector3.UnitY * heightOffset;

    private void RaiseHint(float heightOffset) => hintRef.LocalPosition += Vector3.UnitY * heightOffset;
}
