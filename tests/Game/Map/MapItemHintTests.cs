using OrvikClient.MapUI;
using RuvAzor.Host;

namespace GameTests.Map;

public class MapItemHintTests
{
    [Fact]
    public void The_gate_that_is_there_from_the_start_has_its_name() => MapGame.Run(map =>
    {
        string[] gates = [.. StaticData.S.Portals.Values.Select(x => x.LocName)];
        var names = map.Stage.Engine.Scenes.FindAll<MapItemHint>().SelectMany(x => x.Owner.GetComponentsInChildren<Text>()).Select(x => x.Shown);
        Assert.Single(names, gates.Contains);
    });
}
