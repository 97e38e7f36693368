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

    /// <summary>Joiners and marks belong to the writing of many languages, and hold some faces together.</summary>
    [Theory]
    [InlineData("Zoë", true)]
    [InlineData("Nguyễn", true)]
    [InlineData("\u05d3\u05b8\u05d5\u05b4\u05d3", true)]
    [InlineData("\u0645\u06cc\u200c\u062e\u0648\u0627\u0647\u0645", true)]
    [InlineData("\u0dc1\u0dca\u200d\u0dbb\u0dd3", true)]
    [InlineData("\u674e\u5c0f\u9f99", true)]
    [InlineData("\U0001f469\u200d\U0001f680", true)]
    [InlineData("\u202e\u200f\u2066", false)]
    [InlineData("\u0301\u0301\u0301", false)]
    [InlineData("\u3164\u2800\u00a0", false)]
    [InlineData("\ufe0f\U000e0041", false)]
    public void A_name_in_any_writing_is_seen(string name, bool isSeen) => Assert.Equal(isSeen, IsSeen(name));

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
