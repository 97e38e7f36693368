using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class UIExtensionsTests
{
    [Theory]
    [InlineData(-50, false, 50)] // hidden below: comes up to the lower edge
    [InlineData(40, false, 0)] // seen whole
    [InlineData(-50, true, 130)] // its upper edge to the view's
    [InlineData(-190, true, 200)] // not beyond the content's end
    [InlineData(40, true, 40)]
    public void A_child_is_scrolled_into_view(float bottom, bool alwaysToTop, float expected) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var (view, content) = MakeView();
        view.ScrollToView(MakeRow(content, bottom), alwaysToTop);
        Assert.Equal(expected, content.AnchoredPosition.Y);
    });

    [Fact]
    public void A_child_above_comes_down_and_one_can_be_centred() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var (view, content) = MakeView();
        var row = MakeRow(content, 40);
        view.VerticalNormalizedPosition = 0;
        view.ScrollToView(row);
        Assert.Equal(40, content.AnchoredPosition.Y);
        view.ScrollToViewCentered(MakeRow(content, -110));
        Assert.Equal(40 + 150, content.AnchoredPosition.Y);
        view.Horizontal = true;
        Assert.Throws<NotSupportedException>(() => view.ScrollToView(row));
        ((ScrollView?)null).ScrollToView(row);
    });

    [Fact]
    public void Layouts_are_brought_in_order_from_the_deepest_up() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var order = new List<string>();
        var window = SceneObject.NewRect("window");
        var list = SceneObject.NewRect("list", window.Node);
        foreach (var element in new[] { window, list, SceneObject.NewRect("row", list.Node), SceneObject.NewRect("foot", window.Node) })
            element.AddComponent<Noting>().Order = order;
        window.RecursiveUpdateLayout();
        Assert.Equal(["row", "list", "foot", "window"], order);
    });

    [Fact]
    public void Rectangles_are_seen_from_each_other() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.OrthographicSize, camera.Node.Position) = (true, 960, new Vector3(0, 0, -100));
        var tip = SceneObject.NewRect("tip").AddComponent<Noting>().Rect;
        (tip.AnchoredPosition, tip.LocalScale) = (new Vector2(100, 50), new Vector3(2));
        var target = SceneObject.NewRect("target").AddComponent<Noting>().Rect;
        (target.AnchoredPosition, target.Size) = (new Vector2(200, 50), new Vector2(40, 20));
        var seen = tip.ToLocalSpace(target, camera);
        Assert.True(Vector2.Distance(new Vector2(40, -5), seen.Min) < 0.01f, $"{seen}");
        Assert.True(Vector2.Distance(new Vector2(20, 10), seen.Size) < 0.01f, $"{seen}");
    });

    /// <summary>The view reaches from 0 to 100, the content from -200 to 100.</summary>
    private static (ScrollView View, RectNode Content) MakeView()
    {
        var view = SceneObject.NewRect("view").AddComponent<ScrollView>();
        (view.Rect.Size, view.Rect.AnchoredPosition) = (new Vector2(100), new Vector2(0, 50));
        var content = (RectNode)SceneObject.NewRect("content", view.Node).Node;
        content.SetAnchors(new Vector2(0.5f, 1), new Vector2(0.5f, 1));
        (content.Pivot, content.Size, content.AnchoredPosition) = (new Vector2(0.5f, 1), new Vector2(100, 300), Vector2.Zero);
        view.Content = content;
        return (view, content);
    }

    private static RectNode MakeRow(RectNode content, float bottom)
    {
        var row = (RectNode)SceneObject.NewRect("row", content).Node;
        row.Size = new Vector2(100, 20);
        row.Position = new Vector3(0, bottom + 10, 0);
        return row;
    }

    private sealed class Noting : Component, ILayout
    {
        public List<string> Order { get; set; } = [];

        public void Rebuild() => Order.Add(Owner.Name);
    }
}
