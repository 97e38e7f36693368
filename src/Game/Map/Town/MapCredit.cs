namespace OrvikClient.Map;

/// <summary>Names on the map whose map it is; nobody for the built-in town.</summary>
public sealed class MapCredit : Component
{
    private TownMap? Town => Map3D.S?.Map;

    protected override void OnEnable()
    {
        Town?.OnMapReloaded += Show;
        Show();
    }

    protected override void OnDisable() => Town?.OnMapReloaded -= Show;

    private void Show() => GetComponent<Text>()!.Value = Town?.Tiles.Credit ?? "";
}
