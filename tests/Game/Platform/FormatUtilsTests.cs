using GameTests.UI;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Platform;

public class FormatUtilsTests
{
    [Fact]
    public void Times_and_amounts_read_as_players_know_them() => TestGame.Run(_ =>
    {
        Assert.Equal(
            ["00:01", "00:00", "99:00", "59:59", "23:59:59", "00:00:00"],
            [
                FormatUtils.FormatTimerMMSS(0.2f), FormatUtils.FormatTimerMMSS(-3), FormatUtils.FormatTimerMMSS(7200),
                FormatUtils.FormatTimerDynamicShort(3599), FormatUtils.FormatTimerDHHMMSS(86399), FormatUtils.FormatTimerHHMMSS(0),
            ]);

        // Without texts the units are missing, and nothing else.
        Assert.Equal(
            ["59:59", "2\u00a0", "24\u00a0", "2\u00a0"],
            new[] { 3599f, 5400, 86000, 130000 }.Select(FormatUtils.FormatTimerOneUnit));
        Assert.Equal(
            ["01 00", "1 01", "1 00:00:00", "2 ", "1  30 ", "1.5 ", "0 "],
            [
                FormatUtils.FormatTimerDynamicShort(3600), FormatUtils.FormatTimerDynamicShort(90000), FormatUtils.FormatTimerDHHMMSS(86400),
                FormatUtils.FormatTimerFull(7200), FormatUtils.FormatTimerFull(5400), FormatUtils.FormatTimerFull(90), FormatUtils.FormatTimerFull(0),
            ]);
        Assert.Equal(["999", "1 000", "1 234 567"], [FormatUtils.FormatCurrency(999), FormatUtils.FormatCurrency(1000), FormatUtils.FormatCurrency(1234567)]);
        Assert.Equal(
            ["MCMXCIV", "MMMCMXCIX", "", "", ""],
            new[] { 1994, 3999, 4000, 0, -1 }.Select(FormatUtils.ArabicToRoman));
        Assert.Equal("<color=#FF8000>x</color>", FormatUtils.Colored(new Color(1, 0.5f, 0, 0.2f), "x"));

        Assert.Equal(["2.5", "3", "3.0"], [FormatUtils.FormatNumber(2.5f), FormatUtils.FormatNumber(3), FormatUtils.FormatNumber(3, "0.0")]);
        Localizer.SetLanguage(LocLanguage.DE);
        Assert.Equal(["2,5", "1,5 "], [FormatUtils.FormatNumber(2.5f), FormatUtils.FormatTimerFull(90)]);
    });

    [Fact]
    public void A_name_that_begins_with_an_at_sign_is_no_key() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var line = SceneObject.NewRect("name").AddComponent<Text>();
        line.Value = FormatUtils.Plain("@adam");
        Assert.Equal("@adam", line.Shown.TrimStart('\u200b'));
    });

    [Fact]
    public void Marks_are_no_letters() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var text = new TemplateReader(stage.Engine.Resources).Read("<Text/>", "text").Instantiate(stage.Manager.UIRoot).GetComponent<Text>()!;
        float plain = WidthOf("name");
        Assert.Equal(plain, WidthOf(FormatUtils.Font("of another game", "gold", new Color(1, 0, 0), "name")), 0.01f);
        Assert.NotEqual(plain, WidthOf(FormatUtils.Font("black", "gold", "name")), 0.01f);

        float WidthOf(string value)
        {
            text.Value = value;
            return text.Measure(1000).X;
        }
    });
}
