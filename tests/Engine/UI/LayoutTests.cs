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

    /// <summary>Such as the template of a list's row, which stands in the window without a width until it is copied into the list.</summary>
    [Fact]
    public void What_stands_in_something_of_fixed_proportions_keeps_its_width_while_that_has_none() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var row = new TemplateReader(stage.Engine.Resources).Read("<Box aspect='3'><Box w='620'/></Box>", "row").Instantiate();
        var inner = (RectNode)row.Node.Children[0];
        row.Rect().RebuildLayout();
        inner.RebuildLayout();
        Assert.Equal(620, inner.Size.X);
    });
}
