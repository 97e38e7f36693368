using MapKit;

namespace OrvikClient.Map;

/// <summary>
/// Shows streets, houses and trees around the scene's zero point, which is the place on Earth that <see cref="GeoTypesExtensions.LocalSpaceOffset"/>
/// names. It brings its own ground, sky and air. One at a time is seen, by the main camera.
/// </summary>
public sealed class TownRenderer : Renderer
{
    private static readonly Bounds Everywhere = new(new Vector3(-1e6f), new Vector3(1e6f));

    /// <summary>The tiles that are there; whoever made it loads and drops them.</summary>
    public TileMap? Map { get; set; }

    /// <summary>Another place on Earth for the scene's zero point than the one that the offset names.</summary>
    public GridPoint? Origin { get; set; }

    /// <summary>The colours of everything; another one is there with the next frame.</summary>
    public MapLook Look { get; set; } = MapLooks.ByDay;

    /// <summary>Who walks there: shadows are sharpest around him.</summary>
    public Node? Player { get; set; }

    /// <summary>Where something stands that the player has to see: houses before it lie down.</summary>
    public List<SeenPlace> Watched { get; } = [];

    public override Bounds Bounds => Everywhere;
}
