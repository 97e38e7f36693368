using System.Numerics;
using EngineTests.Objects;
using SceneEngine;

namespace EngineTests.UI;

public class ScrollViewTests
{
    [Fact]
    public void The_position_is_read_and_set_between_the_ends_of_the_content() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var view = SceneObject.NewRect("view").AddComponent<ScrollView>();
        var content = SceneObject.NewRect("content", view.Node).Rect();
        (view.Rect.Size, view.Content) = (new Vector2(100), content);
        content.SetAnchors(Vector2.One, Vector2.One);
        (content.Pivot, content.Size, content.AnchoredPosition) = (Vector2.One, new Vector2(300, 500), Vector2.Zero);

        Assert.Equal((1f, 1f), (view.VerticalNormalizedPosition, view.HorizontalNormalizedPosition));
        view.VerticalNormalizedPosition = 0.25f;
        Assert.Equal(new Vector2(0, 300), content.AnchoredPosition);
        view.HorizontalNormalizedPosition = 0;
        Assert.Equal(new Vector2(200, 300), content.AnchoredPosition);
        content.AnchoredPosition = new Vector2(0, 440);
        Assert.Equal(-0.1f, view.VerticalNormalizedPosition, 1e-5f);

        content.Size = new Vector2(50);
        content.AnchoredPosition = new Vector2(-3, -20);
        view.VerticalNormalizedPosition = 1;
        Assert.Equal(0, content.AnchoredPosition.Y);
    });
}
