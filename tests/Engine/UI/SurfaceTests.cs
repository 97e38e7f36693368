using System.Numerics;
using SceneEngine;
using SkiaSharp;

namespace EngineTests.UI;

/// <summary>How surfaces of the theme come to the screen.</summary>
public class SurfaceTests
{
    private static readonly SkinLayer Shadow = new(SkinLayerKind.Drop) { Colors = [new SKColor(20, 0, 40, 150)], Offset = new Vector2(3, 8), Blur = 9 };
    private static readonly SkinLayer Paper = new(SkinLayerKind.Fill) { Colors = [SKColors.Gold, SKColors.Brown], Inset = new Vector4(4, 4, 9, 4) };
    private static readonly SkinLayer Rim = new(SkinLayerKind.Inner) { Colors = [SKColors.White], Width = 4, Blur = 3 };

    /// <summary>Shows nothing, but its colours lie side by side, so that no part of the surface may be stretched.</summary>
    private static readonly SkinLayer Unstretched = new(SkinLayerKind.Fill) { Colors = [SKColors.Transparent], IsHorizontal = true };

    [Theory]
    [InlineData(SkinShape.Round, 1080)]
    [InlineData(SkinShape.Pill, 1080)]
    [InlineData(SkinShape.Round, 730)]
    public void A_surface_whose_middle_is_stretched_looks_like_one_drawn_whole(SkinShape shape, int screenWidth) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Screen.Resize(screenWidth, 600, 160);
        var skin = new Skin("quick") { Shape = shape, Radii = [30, 12], Layers = [Shadow, Paper, Rim] };
        var box = AddBox(stage, skin, skin with { Name = "whole", Layers = [.. skin.Layers, Unstretched] });

        byte[] quick = Paint(stage), whole = PaintAs("whole");
        Assert.InRange(whole.Zip(quick, (x, y) => Math.Abs(x - y)).Max(), 0, 2);
        Assert.True(whole.Distinct().Count() > 50);

        byte[] PaintAs(string name)
        {
            box.Skin = name;
            return Paint(stage);
        }
    });

    [Fact]
    public void A_shadow_ends_softly_however_far_it_reaches() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Screen.Resize(1080, 600, 160);
        AddBox(stage, new Skin("window") { Layers = [Shadow with { Offset = new Vector2(0, 16), Blur = 22 }, Paper] });
        byte[] painted = Paint(stage);
        Assert.InRange(Enumerable.Range(300, 300).Select(y => painted[(((y * 1080) + 540) * 4) + 3]).Last(x => x > 0), 1, 3);
    });

    [Fact]
    public void What_comes_into_sight_is_there_at_once() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var box = AddBox(stage, new Skin("quick") { Layers = [Paper] });
        box.Rect.AnchoredPosition = new Vector2(16000, 0);
        Assert.All(Paint(stage), x => Assert.Equal(0, x));

        box.Rect.AnchoredPosition = Vector2.Zero;
        Assert.Contains(Paint(stage), x => x != 0);
    });

    [Fact]
    public void What_has_changed_on_its_way_into_sight_is_seen_as_it_is_now() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var ring = SceneObject.NewRect("ring", AddBox(stage, new Skin("none")).Node).AddComponent<Ring>();
        (ring.Rect.Size, ring.Rect.AnchoredPosition) = (new Vector2(100), new Vector2(16000, 0));
        Paint(stage);
        stage.Frames();

        ring.Value = 1;
        ring.Rect.AnchoredPosition = Vector2.Zero;
        byte[] seen = Paint(stage);
        stage.Engine.Interface.ForgetPictures();
        Assert.Equal(Paint(stage), seen);
    });

    /// <summary>A solid row in a view of 400 pixels: what is left of it at the view's left end, in the middle and at the right end.</summary>
    [Theory]
    [InlineData(400, 0, true, true)]
    [InlineData(900, 0, true, false)]
    [InlineData(900, -250, false, false)]
    [InlineData(900, -500, false, true)]
    public void A_list_fades_only_where_it_goes_on(float length, float moved, bool isLeftWhole, bool isRightWhole) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Screen.Resize(1080, 600, 160);
        var solid = new Skin("solid") { Layers = [new SkinLayer(SkinLayerKind.Fill) { Colors = [SKColors.White] }] };
        var row = AddBox(stage, solid);
        var view = SceneObject.NewRect("view", row.Node.Parent).AddComponent<ScrollView>();
        row.Node.SetParent(view.Node, keepWorld: false);
        (view.Rect.Size, view.Horizontal, view.Vertical, view.Fade, view.Content) = (new Vector2(400, 100), true, false, 60, row.Rect);
        row.Rect.SetAnchors(new Vector2(0, 0.5f), new Vector2(0, 0.5f));
        (row.Rect.Pivot, row.Rect.Size, row.Rect.AnchoredPosition) = (new Vector2(0, 0.5f), new Vector2(length, 100), new Vector2(moved, 0));

        byte[] painted = Paint(stage);
        byte[] middle = [.. Enumerable.Range(0, 1080).Select(x => painted[(((300 * 1080) + x) * 4) + 3])];
        int first = Array.FindIndex(middle, static x => x > 0), last = Array.FindLastIndex(middle, static x => x > 0);
        Assert.Equal((isLeftWhole, (byte)255, isRightWhole), (middle[first + 5] == 255, middle[540], middle[last - 5] == 255));
    });

    private static Box AddBox(TestStage stage, params Skin[] skins)
    {
        var theme = new Theme();
        foreach (var skin in skins)
            theme.Skins.Add(skin.Name, skin);
        stage.Engine.Interface.Theme = theme;
        var canvas = SceneObject.NewRect("canvas").AddComponent<Canvas>();
        var box = SceneObject.NewRect("box", canvas.Node).AddComponent<Box>();
        (box.Rect.Size, box.Skin) = (new Vector2(411, 160), skins[0].Name);
        return box;
    }

    internal static byte[] Paint(TestStage stage)
    {
        using var picture = SKSurface.Create(new SKImageInfo(stage.Engine.Screen.Width, stage.Engine.Screen.Height));
        stage.Engine.Interface.Layout();
        stage.Engine.Interface.Paint(picture.Canvas);
        return picture.PeekPixels().GetPixelSpan().ToArray();
    }
}
