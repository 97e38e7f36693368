using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace GameTests.Map;

/// <summary>What is open goes with the time, also when no frame was played meanwhile.</summary>
public class HiddenGameTests
{
    [Fact]
    public void A_countdown_goes_on_while_the_game_is_minimised() => MapGame.Run(map =>
    {
        var countdown = new TemplateReader(map.Stage.Engine.Resources).Read("<Box class=\"PanelCountdown\"><Text name=\"lbTimer\"/></Box>", "Countdown")
            .Instantiate(WindowManager.S.Node).GetComponent<PanelCountdown>()!;
        bool isOver = false;
        countdown.OnFinished += () => isOver = true;
        countdown.ShowUntil(GameplayTime.UtcNow.AddHours(1).Ticks);
        map.Stage.Minimise(TimeSpan.FromMinutes(59));
        map.Stage.Frames(2);
        Assert.False(isOver);

        map.Stage.Minimise(TimeSpan.FromMinutes(1));
        map.Stage.Frames(2);
        Assert.True(isOver);
    });

    [Fact]
    public void Nobody_can_look_for_a_creature_that_has_gone_meanwhile() => MapGame.Run(map =>
    {
        map.Stage.Seconds(10);
        var window = WindowManager.S.PushWindow<SearchCreatureWindow>()!;
        map.Stage.Seconds(1);
        Shown().First().OnClick();
        Assert.NotNull(window.SelectedCreatureItem);

        map.Clock.Sleep(TimeSpan.FromHours(13));
        map.Stage.Seconds(30);
        Assert.Null(window.SelectedCreatureItem);
        Assert.NotEmpty(Shown());

        IEnumerable<CreatureSearchGridItem> Shown() => map.Stage.Engine.Scenes.FindAll<CreatureSearchGridItem>().Where(x => x.Creature != null);
    });
}
