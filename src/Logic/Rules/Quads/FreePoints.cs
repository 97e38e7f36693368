using RuvAzor.Host;

namespace RuvAzor.Rules;

/// <summary>A quad's free points, in any order, for one pass over the quad.</summary>
internal sealed class FreePoints(MapQuad quad, Random rnd)
{
    private readonly bool[] used = quad.Dynamic.UsedPoints;
    private int[]? order;

    /// <summary>Takes a point, if one is left that lies in the ring.</summary>
    public bool TryTake(PlayerRing? ring, out int index)
    {
        if (order == null)
        {
            order = [.. Enumerable.Range(0, used.Length).Where(x => !used[x])];
            order.Shuffle(rnd);
        }

        int found = Array.FindIndex(order, x => !used[x] && (ring == null || ring.Value.Contains(quad.Static.Points[x])));
        index = found < 0 ? -1 : order[found];
        if (found < 0)
            return false;
        used[index] = true;
        return true;
    }
}
