namespace OrvikClient.Map;

/// <summary>Names on the map whose map it is; nobody for the built-in town.</summary>
public sealed class MapCredit : Component
{
    protected override void OnEnable() => GetComponent<Text>()!.Value = Map3D.S?.Map.Tiles.Credit ?? "";
}
