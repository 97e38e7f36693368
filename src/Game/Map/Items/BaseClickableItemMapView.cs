using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>A thing that one tap takes.</summary>
public abstract class BaseClickableItemMapView<TInfo, TData, TModel> : BaseMapItemView<TInfo, TData, TModel>
    where TInfo : MapItemInfo
    where TData : class
    where TModel : BaseItemView
{
    private bool isCollecting;

    public override bool CanDelete => !isCollecting;

    public override float MinInteractionDistance => Client.S.Profile.CalcCatchingDistance();

    public override bool UsesImmediateInteraction => true;

    public override void Viewed(PlacePoint placePoint) => ObtainClickableItemAsync(placePoint).RunInParrallel(configureAwait: true);

    /// <summary>None when the rules refuse.</summary>
    protected abstract Task<RewardList?> ObtainAsync(TInfo info);

    protected override void OnModelCreated(TData data, TModel model) => Place.SetClickableItemCollder();

    private async Task ObtainClickableItemAsync(PlacePoint placePoint)
    {
        if (isCollecting || !Model.IsAlive())
            return;
        isCollecting = true;
        try
        {
            if (await ObtainAsync(Info!) is not { } rewards)
                return;
            await Model.ShowCollectedAsync(rewards);
            placePoint.Destroy();
        }
        finally
        {
            isCollecting = false;
            // The map may have given it up meanwhile, and could not take the view then.
            if (!placePoint.IsAlive)
                placePoint.DeleteView();
        }
    }
}
