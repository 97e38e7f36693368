using System.Numerics;

namespace MapKit;

/// <summary>Puts lamps at the kerb, each with the light it throws on the ground.</summary>
internal sealed class Lamps(TileMesh mesh, GroundMask ground)
{
    private const Cover Taken = Cover.Carriageway | Cover.Water | Cover.House | Cover.Lamp;

    public void Place(IEnumerable<Vector2> places)
    {
        foreach (var place in places)
        {
            if (place.X < 0 || place.Y < 0 || place.X >= TileShapes.Edge || place.Y >= TileShapes.Edge || (ground.Around(place, 0) & Taken) != 0)
                continue;

            // Where two streets meet, one lamp is enough; trees keep off as well.
            ground.MarkSpot(place, 3, Cover.Lamp);
            var part = mesh.Room(MeshLayer.Solid, 40);
            Solids.Pole(part, place, 0.13f, 3.7f, Swatch.LampPost);
            Solids.Ball(part, Solids.At(place, 3.95f), new(0.42f, 0.5f, 0.42f), Swatch.Lamp, 5, 3, Surface.Lamp);
            Ribbon.Disc(mesh, MeshLayer.LampLight, place, 8.5f, new(default, Vector3.UnitY, Swatch.Lamp, surface: Surface.Lamp), rimShade: 0);
        }
    }
}
