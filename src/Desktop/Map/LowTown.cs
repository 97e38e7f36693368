using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop.Map;

/// <summary>
/// Houses and trees between the eye and what the player has to see lie down, each as a whole, and stand up again when nothing is behind them any more.
/// Where a house lies there is a garden.
/// </summary>
internal sealed class LowTown
{
    private const float FallSeconds = 0.3f;

    /// <summary>Whoever turns the view to and fro doesn't want to see the same house nod.</summary>
    private const float Patience = 0.5f;

    /// <summary>Metres between two looks at a wide place: no house is narrower.</summary>
    private const float Step = 6;

    private readonly Dictionary<(GpuTile Tile, int Number), Fall> lying = [];
    private readonly List<(GpuTile Tile, int Number)> standing = [];
    private readonly List<int> found = [];
    private float lastTime;
    private bool isMoving;

    /// <returns>What has moved rests again: there are other shadows.</returns>
    public bool Update(in MapFrame frame, Sight sight, List<GpuTile> tiles)
    {
        for (int i = 0; i < frame.Watched.Count; i++)
        {
            var (middle, radius) = frame.Watched[i];
            var place = middle with { Z = -middle.Z };
            if (!sight.Sees(place - new Vector3(radius), place + new Vector3(radius)))
                continue;
            var across = Vector3.Cross(place - sight.Eye, Vector3.UnitY);
            var aside = across.LengthSquared() > 1 ? Vector3.Normalize(across) * radius : default;
            int looks = (int)MathF.Ceiling(radius / Step);
            foreach (var tile in tiles)
            {
                for (int look = -looks; look <= looks; look++)
                    Find(tile, frame, sight.Eye, place + (aside * look / looks));
            }
        }

        bool wasMoving = isMoving;
        isMoving = Move(frame.Time);
        lastTime = frame.Time;
        return wasMoving && !isMoving;
    }

    /// <summary>To be called before a tile goes.</summary>
    public void Forget(GpuTile tile)
    {
        foreach (var key in lying.Keys.Where(x => x.Tile == tile).ToList())
            lying.Remove(key);
    }

    /// <summary>What lay in a tile lies in the one that was built in its place, too.</summary>
    public void Replace(GpuTile tile, GpuTile successor)
    {
        foreach (var (key, fall) in lying.Where(x => x.Key.Tile == tile && x.Key.Number < successor.Obstacles.Count).ToList())
        {
            lying[(successor, key.Number)] = fall;
            Press(successor, key.Number, fall.Share);
        }
    }

    private static void Press(GpuTile tile, int number, float share) => tile.Lower(tile.Obstacles[number], share * share * (3 - (2 * share)));

    private void Find(GpuTile tile, in MapFrame frame, Vector3 eye, Vector3 place)
    {
        var offset = tile.Offset(frame.Origin);
        found.Clear();
        tile.Obstacles.FindBetween(eye - offset, place - offset, found);
        foreach (int number in found)
            CollectionsMarshal.GetValueRefOrAddDefault(lying, (tile, number), out _).LastNeeded = frame.Time;
    }

    private bool Move(float time)
    {
        bool hasMoved = false;
        standing.Clear();
        foreach (var (key, _) in lying)
        {
            ref var fall = ref CollectionsMarshal.GetValueRefOrNullRef(lying, key);
            float wanted = time - fall.LastNeeded < Patience ? 1 : 0;
            if (fall.Share != wanted)
            {
                hasMoved = true;
                float step = (time - lastTime) / FallSeconds;
                fall.Share = Math.Clamp(fall.Share + (wanted > 0 ? step : -step), 0, 1);
                Press(key.Tile, key.Number, fall.Share);
            }

            if (fall.Share == 0 && wanted == 0)
                standing.Add(key);
        }

        foreach (var key in standing)
            lying.Remove(key);
        return hasMoved;
    }

    private struct Fall
    {
        /// <summary>From 0, standing, to 1, lying.</summary>
        public float Share;

        /// <summary>When something was last hidden behind it.</summary>
        public float LastNeeded;
    }
}
