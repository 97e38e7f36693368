namespace RuvAzor.Rules;

/// <summary>Some distance from the player, as seen from a quad's centre.</summary>
internal readonly struct PlayerRing(GeoCoordinates player, GeoCoordinates quadCentre, float minDistance, float maxDistance)
{
    private readonly Position2f centre = (player.ToVector2() - quadCentre.ToVector2()).ToVector2f();

    public bool Contains(Position2f point) =>
        (centre - point).LengthSq is var distance && minDistance * minDistance <= distance && distance <= maxDistance * maxDistance;
}
