using MapKit;
using OrvikClient.Data;
using OrvikClient.Map;

namespace GameTests.Map;

public class TownMapTests
{
    private const float CameraDistance = 23;

    [Fact]
    public void A_thing_and_who_stands_beside_it_are_looked_at_past_the_houses() => MapGame.Run(map =>
    {
        var town = Map3D.S!.Map;
        map.Stage.Until(() => town.MapLoaded);
        bool IsHouse(Vector3 place) => town.Tiles.IsHouse(GridPoint.Of(place.ToWholePlane()));
        var house = Enumerable.Range(1, 300).Select(x => map.Avatar.CurrentPosition + new Vector3(MathF.Sin(x), 0, MathF.Cos(x)) * x).First(IsHouse);
        var thing = town.FindRoom(house);
        var toHouse = Vector3.Normalize(house - thing);

        var view = town.FindView(thing, toHouse, CameraDistance);

        Assert.DoesNotContain(Enumerable.Range(0, (int)CameraDistance), x => IsHouse(thing + view * x));
        var camera = thing - toHouse * CameraDistance;
        Assert.Equal(thing, town.FindSeen([house, thing], camera));
        Assert.Equal(thing, town.FindSeen([thing, house], camera));
        var atWall = Enumerable.Range(0, 1000).Select(x => thing + toHouse * (x * 0.1f)).First(x => IsHouse(x + toHouse));
        Assert.Equal(thing, town.FindSeen([atWall, thing], camera));
    });
}
