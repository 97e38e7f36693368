using System.Numerics;
using SceneEngine;

namespace EngineTests.UI;

public class TextTests
{
    /// <summary>Each has room for its first word only.</summary>
    [Theory]
    [InlineData("Bonjour !", 1)]
    [InlineData("Bonjour <color=#f00>:</color>", 1)]
    [InlineData("Bonjour<color=#f00>toi</color>", 1)]
    [InlineData("Bonjour toi", 2)]
    [InlineData("Bonjour <color=#f00>toi</color>", 2)]
    [InlineData("Bonjour toi !", 2)]
    public void Lines_begin_with_a_word_and_never_within_one(string value, int lines) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var text = new TemplateReader(stage.Engine.Resources).Read("<Text wrap='1'/>", "text").Instantiate().GetComponent<Text>()!;
        var word = Measure("Bonjour", 1000);
        Assert.Equal(lines, (int)MathF.Round(Measure(value, word.X + 1).Y / word.Y, MidpointRounding.AwayFromZero));

        Vector2 Measure(string written, float width)
        {
            text.Value = written;
            return text.Measure(width);
        }
    });
}
