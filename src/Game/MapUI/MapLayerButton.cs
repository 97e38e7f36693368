using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>Leads to one of the worlds.</summary>
public sealed class MapLayerButton : Component
{
    private readonly Image icon;
    private readonly Text title;
    private readonly BadgeView badge;
    private MapLayerType? mapLayer;

    public event Action<MapLayerType>? OnClick;

    public MapLayerType? MapLayer
    {
        get => mapLayer;
        set
        {
            mapLayer = value;
            UpdateView();
        }
    }

    public void UpdateView()
    {
        if (mapLayer is not { } layer || StaticData.S.MapLayers.GetValueOrDefault(layer) is not { } data)
            return;
        icon.Src = GlobalSettings.S.MapLayers[data]?.icon;
        title.Value = data.LocName;
        UpdateBadges();
    }

    public void UpdateBadges()
    {
        if (mapLayer is { } layer)
            badge.UpdateView(BadgeController.NeedMapBadge(layer));
    }

    public void DoClick()
    {
        if (mapLayer is { } layer)
            OnClick?.Invoke(layer);
    }

    protected override void OnCreate() => Localizer.OnLanguageChanged += UpdateView;

    protected override void OnEnable() => UpdateView();

    protected override void OnDestroy() => Localizer.OnLanguageChanged -= UpdateView;
}
