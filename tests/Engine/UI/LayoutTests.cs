using EngineTests.Objects;
using SceneEngine;

namespace EngineTests.UI;

public class LayoutTests
{
    [Fact]
    public void What_is_destroyed_makes_room_at_once_and_for_good() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var canvas = SceneObject.NewRect("canvas").AddComponent<Canvas>();
        var grid = SceneObject.NewRect("grid", canvas.Node).AddComponent<Grid>();
        var first = SceneObject.NewRect("first", grid.Node).AddComponent<Box>().Rect;
        var second = SceneObject.NewRect("second", grid.Node).AddComponent<Box>().Rect;
        stage.Frames(2);
        var place = first.LocalPosition;
        Assert.NotEqual(place, second.LocalPosition);

        first.Owner.Destroy();
        stage.Engine.Interface.Layout();
        Assert.Equal(place, second.LocalPosition);
        stage.Frames(2);
        Assert.Equal(place, second.LocalPosition);
    });
}
