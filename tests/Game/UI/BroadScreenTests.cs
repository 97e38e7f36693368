/*
 * Checks where interface elements stand when the screen turns from 1080 by 1920 to 1920 by 1080
 * and back. Each test measures upright, broad and upright again, and the last result must equal
 * the first, so a broad setting that lingers is caught. The local functions resize the screen, let
 * time pass for the layout to settle and only then read positions.
 */
using GameTests.Map;
using OrvikClient.Catching;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.UI;

public class BroadScreenTests
{
    /// <summary>A screen of 16:9 is 3413 by 1920 units large, and a window in it 1080 wide. Edges are counted from the screen's middle.</summary>
    [Theory]
    [InlineData("at='r' pos='40 0' size='600 900' scale='1.3'", 1706.7f - 40 - 780, -585, 1706.7f - 40, 585)]
    [InlineData("at='tl' pos='20 30' size='100'", -1706.7f + 20, 960 - 30 - 100, -1706.7f + 120, 960 - 30)]
    [InlineData("at='t' pos='0 30' size='100'", -50, 960 - 30 - 100, 50, 960 - 30)]
    [InlineData("at='fill' in='100 20 200 40' scale='1.25'", -1706.7f + 100, -960 + 40, 1706.7f - 200, 960 - 20)]
    [InlineData("at='c' size='1000 500' in='100 200 300 120'", -1706.7f + 100, -960 + 120 + 46.7f, 1706.7f - 300, 960 - 200 - 46.7f)]
    [InlineData("at='c' size='500' in='100 200 300 120'", -100 - 800, -960 + 120, -100 + 800, 960 - 200)]
    public void An_element_takes_its_place_on_the_broad_screen_and_goes_back(string place, float left, float bottom, float right, float top) => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        // In the first data row, 600 by 900 at scale 1.3 becomes 780 by 1170, which gives 585
        // above and below the middle. The four numbers of 'in' are margins in the order left, top,
        // right, bottom. For 1000 by 500 they leave 3013 by 1600, so the width limits the scale to
        // about 3.013, the height becomes 1506.7, and 46.7 stays free above and below.
        var box = new TemplateReader(stage.Engine.Resources).Read($"<Box at='b' pos='0 10' size='300 200'><BroadPlace {place}/></Box>", "box").Instantiate(stage.Manager.UIRoot);
        Assert.Equal(new Vector4(-150, -950, 150, -750), EdgesAt(1080, 1920));
        var (found, wanted) = (EdgesAt(1920, 1080), new Vector4(left, bottom, right, top));
        // The wanted edges are rounded to a tenth, so all four together may be off by less than
        // one unit.
        Assert.True(Vector4.Distance(found, wanted) < 1, $"{found}");
        Assert.Equal(new Vector4(-150, -950, 150, -750), EdgesAt(1080, 1920));

        Vector4 EdgesAt(int width, int height)
        {
            stage.Engine.Screen.Resize(width, height, 160);
            stage.Frames(3);
            var rect = (RectNode)box.Node;
            // The corners are taken to world space, so that the scale of the element counts as
            // well as its place.
            var (low, high) = (rect.ToWorldPoint(new Vector3(rect.LocalRect.Min, 0)), rect.ToWorldPoint(new Vector3(rect.LocalRect.Max, 0)));
            return new Vector4(MathF.Round(low.X, 1), MathF.Round(low.Y, 1), MathF.Round(high.X, 1), MathF.Round(high.Y, 1));
        }
    });

    [Fact]
    public void A_grid_has_more_columns_on_a_broad_screen() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var grid = new TemplateReader(stage.Engine.Resources).Read("<Grid at='c' w='500' cols='1' broadCols='2' gap='20'><Box h='30'/><Box h='30'/></Grid>", "grid")
            .Instantiate(stage.Manager.UIRoot);
        // Upright there is one column: the second cell stands 30 plus the gap of 20 lower.
        Assert.Equal((500, new Vector3(0, -50, 0)), StepAt(1080, 1920));
        // Two columns share 500 less the gap of 20, so a cell is 240 wide and the next one starts
        // 260 further right.
        Assert.Equal((240, new Vector3(260, 0, 0)), StepAt(1920, 1080));
        Assert.Equal((500, new Vector3(0, -50, 0)), StepAt(1080, 1920));

        // The width of a cell, and the way from the first to the second.
        (float Width, Vector3 Step) StepAt(int width, int height)
        {
            stage.Engine.Screen.Resize(width, height, 160);
            stage.Frames(3);
            var (first, second) = ((RectNode)grid.Node.Children[0], (RectNode)grid.Node.Children[1]);
            return (first.Size.X, second.LocalPosition - first.LocalPosition);
        }
    });

    [Fact]
    public void Upright_windows_keep_every_unit() => MapGame.Run(map =>
    {
        WindowManager.S.PushWindow<CatchWinWindow>(new CatchWinWindow.WindowArgs { DataRef = 1, Rewards = new RewardList(RewardSourceType.Catched) });
        var upright = PlacesAt(1080, 1920);
        Assert.All(upright, x => Assert.Equal(1, x.Scale.X));
        var broad = PlacesAt(1920, 1080);
        // This also rules out empty lists, which would pass the check on scale and the comparison
        // below.
        Assert.NotEqual(upright, broad);
        Assert.Equal(upright, PlacesAt(1080, 1920));

        // Everything that a broad screen moves, and what stands in a column that turns.
        List<(string Name, Vector3 Place, Vector2 Size, Vector3 Scale)> PlacesAt(int width, int height)
        {
            map.Stage.Engine.Screen.Resize(width, height, 160);
            map.Stage.Seconds(2);
            var scenes = map.Stage.Engine.Scenes;
            // Children of a turning column are listed as well, since they move without having a
            // BroadPlace of their own.
            var moved = scenes.FindAll<BroadPlace>().Select(x => x.Rect).Concat(scenes.FindAll<Col>().Where(x => x.Turns).SelectMany(x => x.Node.Children).OfType<RectNode>());
            return [.. moved.Select(x => (x.Owner.Name, Round(x.LocalPosition), x.Size, x.LocalScale))];
        }

        // Whole units keep tiny differences of floating point from failing the exact comparison of
        // the lists.
        static Vector3 Round(Vector3 place) => new(MathF.Round(place.X), MathF.Round(place.Y), 0);
    });
}
