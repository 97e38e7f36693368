using MapKit;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <content>From where something on the map is seen well.</content>
public sealed partial class TownMap
{
    /// <summary>Metres behind a thing without a wall.</summary>
    private const float Outlook = 40;

    /// <summary>Metres from a thing to where somebody stands who is shown with it, on one side or the other: the template <c>Map/Place</c> has it so.</summary>
    private const float Beside = 4.2f, Behind = 5.3f;

    /// <summary>Metres from the middle to the side.</summary>
    private const float HalfThing = 1.6f, HalfPerson = 1.1f;

    /// <summary>
    /// From where a camera looks at a place best. What counts first is that the place itself is seen; for those who stand beside it, and for more than a wall
    /// behind it, the camera turns only a little away from the wanted direction.
    /// </summary>
    public Vector3 FindView(Vector3 pos, Vector3 direction, float distance)
    {
        const int StepDegrees = 15, MostSteps = 180 / StepDegrees;
        var (best, fewest) = (direction, int.MaxValue);
        for (int steps = 0; steps <= MostSteps && steps < fewest; steps++)
        {
            foreach (int degrees in new[] { steps * StepDegrees, -steps * StepDegrees })
            {
                var tried = Vector3.Transform(direction, Rotation.FromEuler(0, degrees, 0));
                int faults = CountFaults(pos, Vector3.Normalize(tried), distance) + steps;
                if (faults < fewest)
                    (best, fewest) = (tried, faults);
            }
        }

        return best;
    }

    /// <summary>Where a camera sees somebody best. Each place is a little less wanted than the one before it.</summary>
    public Vector3 FindSeen(Vector3[] places, Vector3 camera)
    {
        const int InHouse = 5, Hidden = 2;
        return places.Index()
            .MinBy(x => CountHidden(x.Item, camera, HalfPerson, Tiles.IsHouse) * InHouse + CountHidden(x.Item, camera) * Hidden + x.Index).Item;
    }

    private static Vector3 Aside(Vector3 direction) => new(direction.Z, 0, -direction.X);

    private static bool IsOnLine(Vector3 pos, Vector3 direction, float distance, Predicate<GridPoint> hides)
    {
        const float Step = 2;
        for (float at = 0; at <= distance; at += Step)
        {
            if (hides(At(pos + direction * at)))
                return true;
        }

        return false;
    }

    /// <summary>How much of something a camera doesn't see, in thirds.</summary>
    private static int CountHidden(Vector3 pos, Vector3 camera, float halfWidth, Predicate<GridPoint> hides)
    {
        var way = (camera - pos) with { Y = 0 };
        var direction = Vector3.Normalize(way);
        var back = pos - direction * halfWidth;
        int hidden = 0;
        for (int side = -1; side <= 1; side++)
            hidden += IsOnLine(back + Aside(direction) * (side * halfWidth), direction, way.Length(), hides) ? 1 : 0;
        return hidden;
    }

    /// <summary>What is wrong with a view, measured in steps that the camera would turn for a better one.</summary>
    private int CountFaults(Vector3 pos, Vector3 direction, float distance)
    {
        const int BehindHouse = 120, BehindTree = 30, CompanyHidden = 2, WallBehind = 2;
        Vector3 camera = pos + direction * distance, behind = pos - direction * Behind, beside = Aside(direction) * Beside;
        int faults = CountHidden(pos, camera, HalfThing, Tiles.IsHouse) * BehindHouse + CountHidden(pos, camera, HalfThing, Tiles.IsTreeOrLamp) * BehindTree;
        faults += (CountHidden(behind - beside, camera) + CountHidden(behind + beside, camera)) * CompanyHidden;
        return CountHidden(pos, pos - direction * Outlook, HalfThing, Tiles.IsHouse) == 0 ? faults : faults + WallBehind;
    }

    private int CountHidden(Vector3 person, Vector3 camera) =>
        CountHidden(person, camera, HalfPerson, x => Tiles.IsHouse(x) || Tiles.IsTreeOrLamp(x));
}
