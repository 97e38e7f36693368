using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Shows how far the player's catch bait reaches.</summary>
public sealed class MapItemsVizualizer : Singleton<MapItemsVizualizer>
{
    private readonly ParticleFx? catchBaitFxPrefab;

    /// <summary>The radius that the effect is made for.</summary>
    private readonly float initialRadius = 1;

    private ParticleFx? catchBaitFx;
    private ConsumableItemInfo? catchBait;

    public void UpdateItems()
    {
        if (ClientProfile.S is not { } player)
            return;
        var bait = player.Items.FindInEffect(ConsumableItemType.CatchBait, GameplayTime.UtcTicks);
        if (bait?.CatchBait?.Layer != player.CurrentWorld)
            bait = null;
        if (bait?.ItemLevel != catchBait?.ItemLevel)
            Show(bait);
        catchBait = bait;
        if (bait?.CatchBait is { } place && catchBaitFx.IsAlive())
            catchBaitFx.Node.Position = place.Position.ToMapKit().convertCoordinateToVector(0);
    }

    protected override void OnStart()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnSecondsTick += UpdateItems;
            events.OnProfileUpdated += OnProfileUpdated;
        }

        MapLocationController.S?.OnAfterLocationChanged += OnAfterLocationChanged;
        UpdateItems();
    }

    protected override void OnDestroy()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnSecondsTick -= UpdateItems;
            events.OnProfileUpdated -= OnProfileUpdated;
        }

        MapLocationController.S?.OnAfterLocationChanged -= OnAfterLocationChanged;
        base.OnDestroy();
    }

    private void Show(ConsumableItemInfo? bait)
    {
        if (bait == null)
        {
            catchBaitFx.OrNone()?.StartFadeFx();
            return;
        }

        if (!catchBaitFx.IsAlive())
            catchBaitFx = catchBaitFxPrefab?.Instantiate(Node);
        if (!catchBaitFx.IsAlive())
            return;
        float radius = StaticData.S.ConsumableItems.FirstOrDefault(bait)?.Get<CatchBaitItemData>()?.MaxSpawnRadius ?? initialRadius;
        catchBaitFx.Node.SetLocalScale(radius / initialRadius);
        catchBaitFx.Play();
    }

    private void OnProfileUpdated(ProfileUpdateFlags flags)
    {
        if (flags.HasFlag(ProfileUpdateFlags.Items))
            UpdateItems();
    }

    private void OnAfterLocationChanged(Coordinates c, MovementType movementType) => UpdateItems();
}
