using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.MainScreen;

public class RateGameTests
{
    private const string Page = "https://game.example", Mail = "letters@game.example";

    [Theory]
    [InlineData(Mail, "btRate", null, Page)]
    [InlineData(Mail, "btNo", "btTwo", $"mailto:{Mail}")]
    [InlineData(Mail, "btNo", "btOne", null)]
    [InlineData("", "btNo", null, null)]
    [InlineData(Mail, "btClose", null, null)]
    public void Whoever_has_played_for_a_while_is_asked_once(string mail, string pressed, string? answer, string? opened) => MapGame.Run(map =>
    {
        Product.Settings.SupportMail = mail;
        ClientProfile.S.Progress.NumChestsOpened = StaticData.S.Settings.MinPositiveActionsForRateWindow;
        Assert.False(Ask(map));
        Product.Settings.StorePage = Page;
        Assert.True(Ask(map));

        map.Stage.Seconds(1);
        map.Click(pressed);
        map.Stage.Seconds(1);
        Assert.Equal(answer != null, DialogOverlay.S.IsDialogVisible);
        if (answer != null)
            map.Click(answer);
        map.Stage.Seconds(1);
        var urls = ((NoHost)map.Stage.Engine.Host).OpenedUrls;
        Assert.Equal(opened != null, urls.Count == 1);
        Assert.StartsWith(opened ?? "", urls.FirstOrDefault() ?? "");
        Assert.False(Ask(map));
    });

    [Fact]
    public void Whoever_has_no_mail_program_learns_where_to_write() => MapGame.Run(map =>
    {
        ((NoHost)map.Stage.Engine.Host).OpensUrls = false;
        Product.Settings.SupportMail = Mail;
        var sending = TechSupport.SendEmailAsync();
        map.Stage.Seconds(1);
        Assert.Contains(Mail, map.Read("lbMessage"));
        map.Click("btOne");
        map.Finish(sending);
    });

    private static bool Ask(MapGame map)
    {
        UserEventsQueue.S.TryAddEvent(UiUserEvent.RateGame);
        UserEventsQueue.S.ResumeProcessing();
        map.Stage.Seconds(1);
        return WindowManager.S.GetWindow<RateGameWindow>() != null;
    }
}
