namespace OrvikClient.Battle;

/// <summary>Marks a creature that will be struck or helped: a ring around its feet, and a band that comes from whoever strikes it.</summary>
public sealed class SimpleTarget : Component
{
    private const int BandPoints = 12;

    private readonly SceneObject hostileRing;
    private readonly SceneObject friendlyRing;
    private readonly LineRenderer band;

    /// <summary>Free ground around whoever strikes and whoever is struck.</summary>
    private readonly float ownerGap = 8;
    private readonly float targetGap = 11;

    /// <summary>In the middle of the band.</summary>
    private readonly float bandHeight = 5;

    private readonly float lift = 0.5f;
    private readonly float glideSeconds = 0.15f;

    private Vector3 goal;

    public void Begin(bool isFriendly)
    {
        hostileRing.SetActive(!isFriendly);
        friendlyRing.SetActive(isFriendly);
        band.Enabled = !isFriendly;
        Hide();
    }

    public void Hide() => Owner.SetActive(false);

    /// <summary>Glides there from where it is; one that was hidden is there at once.</summary>
    public void UpdatePosition(Vector3 targetPos, Vector3 ownPos)
    {
        if (Owner.ActiveSelf && goal == targetPos)
            return;
        Tween.Kill(this);
        goal = targetPos;
        if (!Owner.ActiveSelf)
        {
            Owner.SetActive(true);
            Place(targetPos, ownPos);
            return;
        }

        var from = Node.Position;
        Tween.Run(this, glideSeconds, x => Place(Vector3.Lerp(from, targetPos, x), ownPos)).Eased(Ease.OutCubic);
    }

    private void Place(Vector3 place, Vector3 ownPos)
    {
        Node.Position = place;
        var way = (place - ownPos) with { Y = 0 };
        float length = way.Length();
        band.Points.Clear();
        if (length <= ownerGap + targetGap)
            return;
        way /= length;
        Vector3 start = ownPos + way * ownerGap, end = place - way * targetGap;
        for (int i = 0; i <= BandPoints; i++)
        {
            float x = (float)i / BandPoints;
            band.Points.Add(Vector3.Lerp(start, end, x) + Vector3.UnitY * (lift + bandHeight * 4 * x * (1 - x)));
        }
    }
}
