using OrvikClient.Platform;
using static OrvikClient.Platform.BadWordsController;

namespace GameTests.Platform;

public class BadWordsTests
{
    [Theory]
    [InlineData("Mira", BadWordsFilteringModes.ALL, "")]
    [InlineData("Miss Glum", BadWordsFilteringModes.ALL, "glum")]
    [InlineData("Mister Glumber", BadWordsFilteringModes.ALL, "")]
    [InlineData("Glumber Glum", BadWordsFilteringModes.ALL, "glum")]
    [InlineData("my g l u m", BadWordsFilteringModes.BAD_WORDS_ONLY, "glum")]
    [InlineData("my g l u m", BadWordsFilteringModes.SEMANTICS_ONLY, "")]
    [InlineData("buy at gold.com", BadWordsFilteringModes.BAD_WORDS_ONLY, "gold.com")]
    [InlineData("Hey!!!!!", BadWordsFilteringModes.SEMANTICS_ONLY, "!!!!!")]
    public void Unwanted_words_are_found_even_when_their_letters_stand_apart(string text, BadWordsFilteringModes mode, string found) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Resources.Add("BadWords/test", "# a remark\nglum\n+glumber\n\n");
        var filter = new SceneObject("filter").AddComponent<BadWordsController>();
        Assert.Equal(found.Length == 0, filter.IsTextValid(text, mode, out string firstBadWord));
        Assert.Equal(found, firstBadWord);
    });

    [Fact]
    public void Unwanted_words_become_stars() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        stage.Engine.Resources.Add("BadWords/test", "glum");
        var filter = new SceneObject("filter").AddComponent<BadWordsController>();
        Assert.Equal("so****", filter.ReplaceAll("so Glum", BadWordsFilteringModes.ALL, out bool wereFound));
        Assert.True(wereFound);
        Assert.Equal("so Glum", filter.ReplaceAll("so Glum", BadWordsFilteringModes.DISABLED, out wereFound));
        Assert.False(wereFound);
    });
}
