using System.Numerics;

namespace MapKit;

/// <summary>The houses and trees of a tile, in groups that stand close together.</summary>
public sealed class Obstacles
{
    private readonly Obstacle[] all;
    private readonly List<Group> groups = [];

    public Obstacles(IEnumerable<Obstacle> obstacles)
    {
        all = [.. obstacles.OrderBy(x => MeshBlock.At(Solids.At(x.Plan.Middle, 0)))];
        for (int first = 0, end; first < all.Length; first = end)
        {
            int block = MeshBlock.At(Solids.At(all[first].Plan.Middle, 0));
            var group = new Group(first, new(float.MaxValue), new(float.MinValue), 0);
            for (end = first; end < all.Length && MeshBlock.At(Solids.At(all[end].Plan.Middle, 0)) == block; end++)
            {
                var (plan, reach) = (all[end].Plan, new Vector2(all[end].Plan.Half.Length()));
                group = new(first, Vector2.Min(group.Min, plan.Middle - reach), Vector2.Max(group.Max, plan.Middle + reach), Math.Max(group.Height, all[end].Height));
            }

            groups.Add(group);
        }
    }

    public int Count => all.Length;

    public Obstacle this[int number] => all[number];

    /// <summary>Adds the numbers of all that hide a place from an eye above it.</summary>
    public void FindBetween(Vector3 eye, Vector3 place, List<int> found)
    {
        for (int i = 0; i < groups.Count; i++)
        {
            var group = groups[i];
            var whole = new Plan((group.Min + group.Max) / 2, Vector2.UnitX, (group.Max - group.Min) / 2);
            if (!new Obstacle(whole, group.Height).Hides(eye, place))
                continue;
            int end = i + 1 < groups.Count ? groups[i + 1].First : all.Length;
            for (int number = group.First; number < end; number++)
            {
                if (all[number].Hides(eye, place))
                    found.Add(number);
            }
        }
    }

    private readonly record struct Group(int First, Vector2 Min, Vector2 Max, float Height);
}
