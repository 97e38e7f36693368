namespace OrvikClient.Fx;

/// <summary>
/// Keeps the texts that fly in a rectangle inside it and off each other. The newest stays where it begins; those above it are lifted, and whoever
/// finds no room any more is gone.
/// </summary>
public sealed class FlyingTextSpace : Component
{
    private const float Gap = 4;

    /// <summary>Whoever is lifted further has been read, and would lie over others.</summary>
    private const float MostClimb = 130;

    /// <summary>How quickly a text gives way.</summary>
    private const float ShareASecond = 25;

    protected override void OnLateUpdate()
    {
        var texts = Node.Children;
        for (int i = texts.Count - 1; i >= 0; i--)
        {
            if (Find(texts[i]) is { } text)
                GiveWay(text, i);
        }
    }

    private static FlyingText? Find(Node node) => node.Owner.ActiveSelf && node.Owner.GetComponent<FlyingText>() is { IsFlying: true } found ? found : null;

    private void GiveWay(FlyingText text, int order)
    {
        var room = ((RectNode)Node).LocalRect;
        Vector3 place = text.Node.LocalPosition, seen = place;
        var half = text.Size / 2;
        place.X = Math.Clamp(place.X, Math.Min(room.X + half.X, 0), Math.Max(room.Max.X - half.X, 0));
        float ceiling = Math.Min(room.Max.Y - half.Y, text.StartHeight + MostClimb);
        place.Y = Math.Min(place.Y, ceiling);
        for (int i = Node.Children.Count - 1; i > order; i--)
        {
            if (Find(Node.Children[i]) is not { } newer)
                continue;
            var way = place - newer.Node.LocalPosition;
            var apart = half + newer.Size / 2;
            if (MathF.Abs(way.X) >= apart.X || MathF.Abs(way.Y) >= apart.Y)
                continue;
            place.Y = newer.Node.LocalPosition.Y + apart.Y + Gap;
            if (place.Y <= ceiling)
                continue;
            text.End();
            return;
        }

        if (place == seen)
            return;
        place.Y = float.Lerp(seen.Y, place.Y, Math.Min(1, ShareASecond * Frame.Delta));
        text.Node.LocalPosition = place;
    }
}
