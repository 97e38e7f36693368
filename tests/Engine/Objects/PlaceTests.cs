using System.Numerics;
using SceneEngine;

namespace EngineTests.Objects;

public class PlaceTests
{
    [Fact]
    public void Space_is_left_handed() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("node").Node;
        node.Euler = new Vector3(0, 90, 0);
        Near(Vector3.UnitX, node.Forward);
        node.Euler = new Vector3(90, 0, 0);
        Near(-Vector3.UnitY, node.Forward);
        node.Euler = new Vector3(0, 0, 90);
        Near(Vector3.UnitY, node.Right);
        node.Euler = new Vector3(30, 90, 0);
        Near(new Vector3(0.866f, -0.5f, 0), node.Forward);
        node.LookAt(new Vector3(-5, 0, 0));
        Near(new Vector3(0, 270, 0), node.Euler);
    });

    [Theory]
    [InlineData(10, 20, 30)]
    [InlineData(300, 200, 350)]
    [InlineData(90, 45, 0)]
    [InlineData(270, 45, 0)]
    public void Angles_come_back_as_they_were_set(float x, float y, float z) =>
        Near(new Vector3(x, y, z), Rotation.FromEuler(x, y, z).ToEuler(), 0.05f);

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_own_values() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var parent = new SceneObject("parent").Node;
        (parent.Position, parent.Euler, parent.LocalScale) = (new Vector3(10, 0, 0), new Vector3(0, 90, 0), new Vector3(2));
        var child = new SceneObject("child").Node;
        child.Position = new Vector3(0, 1, 4);

        child.SetParent(parent, keepWorld: true);
        Near(new Vector3(0, 1, 4), child.Position);
        Near(new Vector3(0.5f), child.LocalScale);
        Near(Vector3.UnitZ, child.Forward);

        child.SetParent(null, keepWorld: true);
        child.SetParent(parent, keepWorld: false);
        Near(new Vector3(0, 1, 4), child.LocalPosition);
        Near(new Vector3(18, 2, 0), child.Position);
        parent.Position = Vector3.Zero;
        Near(new Vector3(8, 2, 0), child.Position);
        Assert.Throws<ArgumentException>(() => parent.SetParent(child, keepWorld: true));
    });

    [Fact]
    public void A_rectangle_hangs_in_its_parent_by_its_anchors() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var canvas = SceneObject.NewRect("canvas").Rect();
        canvas.Size = new Vector2(1000, 2000);
        var band = SceneObject.NewRect("band", canvas).Rect();
        band.SetAnchors(new Vector2(0, 1), Vector2.One);
        (band.Pivot, band.SizeOffset, band.AnchoredPosition) = (new Vector2(0.5f, 1), new Vector2(-100, 200), new Vector2(10, -20));

        Assert.Equal(new Vector2(900, 200), band.Size);
        Near(new Vector3(10, 980, 0), band.LocalPosition);
        AssertCorners(band, -440, 780, 460, 980);

        canvas.Size = new Vector2(600, 2000);
        AssertCorners(band, -240, 780, 260, 980);

        band.LowerLeftOffset = Vector2.Zero;
        AssertCorners(band, -300, 1000, 260, 980);
        band.UpperRightOffset = new Vector2(0, 100);
        AssertCorners(band, -300, 1000, 300, 1100);

        band.SetParent(null, keepWorld: true);
        Near(new Vector3(0, 1100, 0), band.Position);
    });

    [Theory]
    [InlineData("at='tl' pos='10 20' size='100 50'", -490, 930, -390, 980)]
    [InlineData("at='br' pos='10 20' size='100 50'", 390, -980, 490, -930)]
    [InlineData("at='c' pos='10 20' size='100 50'", -40, -45, 60, 5)]
    [InlineData("at='fill' in='1 2 3 4'", -499, -996, 497, 998)]
    [InlineData("at='top' in='10 0 30 0' h='80' pos='0 5'", -490, 915, 470, 995)]
    [InlineData("h='80' at='left' w='70' in='0 10 0 30'", -500, -970, -430, 990)]
    public void Templates_place_rectangles_from_the_edges_inward(string attributes, float left, float bottom, float right, float top) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var canvas = SceneObject.NewRect("canvas").Rect();
        canvas.Size = new Vector2(1000, 2000);
        string text = $"<Plate {attributes}/>";
        AssertCorners(new TemplateReader(stage.Engine.Resources).Read(text, "Plate").Instantiate(canvas).Rect(), left, bottom, right, top);
    });

    private static void AssertCorners(RectNode node, float left, float bottom, float right, float top)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        node.GetWorldCorners(corners);
        Near(new Vector3(left, bottom, 0), corners[0]);
        Near(new Vector3(right, top, 0), corners[2]);
    }

    private static void Near(Vector3 expected, Vector3 actual, float difference = 0.01f) =>
        Assert.True(Vector3.Distance(expected, actual) < difference, $"expected {expected}, got {actual}");

    [Element]
    private sealed class Plate : Component;
}
