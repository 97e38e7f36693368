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
    [InlineData("7 Ελένη שלום and", "7 Ελένη |<שלום |and")]
    public void Words_from_right_to_left_keep_their_order(string text, string parts) =>
        Assert.Equal(parts, string.Join('|', ReadingOrder.Split(text).Select(x => (x.IsLeftward ? "<" : "") + x.Text)));
}
