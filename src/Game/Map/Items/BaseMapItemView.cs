using OrvikClient.MapUI;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// What the views of all kinds share: the record, one model below the place, a hint over it, and their end. A kind that finds no data for its
/// record shows nothing and takes no taps.
/// </summary>
/// <typeparam name="TInfo">What the rules know of the kind.</typeparam>
/// <typeparam name="TData">Its static data.</typeparam>
/// <typeparam name="TModel">What stands on the map.</typeparam>
public abstract class BaseMapItemView<TInfo, TData, TModel> : Component, IMapItemView
    where TInfo : class, IVisualMapItem
    where TData : class
    where TModel : Component
{
    protected static readonly LogCat Log = new("Map");

    private MapItemHint? infoHint;

    /// <summary>It has a hint as soon as the map shows any.</summary>
    private bool wantsHint;

    public TInfo? Info { get; private set; }

    public TData? Data { get; private set; }

    public virtual bool TutorialMarkerVisible => true;

    public virtual bool IsPointOfInterest => Info != null;

    public virtual bool CanDelete => true;

    public virtual bool CanInteract => Model != null;

    public virtual float MinInteractionDistance => 0;

    public virtual bool UsesImmediateInteraction => false;

    public virtual bool ShouldBeRotatedBeforeImmediateInteraction => false;

    protected PlaceView Place { get; private set; }

    /// <summary>None without data, or without a template for it.</summary>
    protected TModel? Model { get; private set; }

    protected bool IsRootVisible { get; private set; }

    protected bool IsSelected { get; private set; }

    public void Init(PlaceView placeView, IVisualMapItem info)
    {
        Place = placeView;
        Take(info);
        if (Data != null && (Model = SpawnModel(Data)) != null)
            OnModelCreated(Data, Model);
    }

    public virtual void UpdateView(IVisualMapItem info)
    {
        Take(info);
        UpdateState();
    }

    public void UpdateVisibility(bool rootVisible, bool isSelected)
    {
        (IsRootVisible, IsSelected) = (rootVisible, isSelected);
        UpdateState();
    }

    public virtual void Viewed(PlacePoint placePoint)
    {
    }

    public virtual void OnAfterSelected() => UpdateState();

    public virtual void OnAfterUnselected() => UpdateState();

    /// <summary>The model leaves on its own way; everything else goes with the place.</summary>
    public virtual void OnBeforeDestroyed()
    {
        if (Model.IsAlive())
            Leave(Model);
        RemoveHint();
    }

    public virtual float GetCameraTargetPosHeightOffset() => 0;

    /// <summary>The record's static data; its absence is an error in the log.</summary>
    protected abstract TData? FindData(TInfo info);

    protected abstract TModel? SpawnModel(TData data);

    /// <summary>The model stands: time for its hint, what can be tapped, and how it appears.</summary>
    protected abstract void OnModelCreated(TData data, TModel model);

    /// <summary>Brings the model and its hint in line with the record and with what is seen.</summary>
    protected virtual void UpdateState() => UpdateHint();

    protected virtual void Leave(TModel model)
    {
    }

    protected void CreateHint()
    {
        wantsHint = true;
        UpdateHint();
    }

    protected void UpdateHint()
    {
        if (!wantsHint || Info is not MapItemInfo item)
            return;
        if (infoHint.IsAlive())
            infoHint.UpdateView(item);
        else if ((infoHint = MapItemsHintManager.S?.CreateHint()) != null)
            infoHint.SetData(item, Place.HintRef);
    }

    protected override void OnDestroy() => RemoveHint();

    private void Take(IVisualMapItem info)
    {
        if (info is not TInfo known)
            return;
        Info = known;
        Data = FindData(known);
    }

    private void RemoveHint()
    {
        if (infoHint.IsAlive())
            MapItemsHintManager.S?.RemoveHint(infoHint);
        (infoHint, wantsHint) = (null, false);
    }
}
