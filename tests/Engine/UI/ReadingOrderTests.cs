using SceneEngine;

namespace EngineTests.UI;

public class ReadingOrderTests
{
    /// <summary>The parts as they stand on the line; those from right to left are marked.</summary>
    [Theory]
    [InlineData("Дима 7!", "Дима 7!")]
    [InlineData("שלום עולם", "<שלום עולם")]
    [InlineData("בן-גוריון 12", "12|<בן-גוריון ")]
    [InlineData("שלום 7 ימים", "< ימים|7|<שלום ")]
    [InlineData("שלום 1,250", "1,250|<שלום ")]
    [InlineData("7 Ελένη שלום and", "7 Ελένη |<שלום| and")]
    [InlineData("★(שלום)!", "★(|<שלום|)!")]
    [InlineData("محمـــد and", "<محمـــد| and")]
    public void Words_from_right_to_left_keep_their_order(string text, string parts) =>
        Assert.Equal(parts, string.Join('|', ReadingOrder.Split(text).Select(x => (x.IsLeftward ? "<" : "") + x.Text)));

    [Fact]
    public void They_do_so_in_each_line_of_a_longer_text() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var text = SceneObject.NewRect("text", SceneObject.NewRect("canvas").AddComponent<Canvas>().Node).AddComponent<Text>();
        text.Rect.Size = new(1000);
        text.Value = "By שלום 7!\nIn [color=#f00]שלום 7[/color] days [icon=coin]";
        byte[] lineByLine = SurfaceTests.Paint(stage);
        text.Wrap = true;
        Assert.Equal(lineByLine, SurfaceTests.Paint(stage));
    });
}
