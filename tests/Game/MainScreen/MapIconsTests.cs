using GameTests.Map;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;

namespace GameTests.MainScreen;

public class MapIconsTests
{
    [Fact]
    public void What_has_no_room_above_the_tools_stands_further_in() => MapGame.Run(map =>
    {
        var lamps = Light(map, 6);
        Assert.Equal([false, false, false, false, true, true], lamps.Select(IsInner));
        Assert.Equal([0, 1], lamps[4..].Select(x => x.Node.SiblingIndex));

        lamps[1].IsOn = false;
        map.Stage.Seconds(2);
        Assert.False(lamps[1].Owner.ActiveSelf);
        Assert.Equal([false, false, false, false, false, true], lamps.Select(IsInner));
        Assert.Equal(lamps[0].Rect.GetWorldRect().Min.Y, lamps[2].Rect.GetWorldRect().Max.Y, 1f);

        lamps[1].IsOn = true;
        map.Stage.Seconds(2);
        Assert.True(IsInner(lamps[4]));
    });

    [Fact]
    public void Icons_that_wait_for_the_player_swing_in_turns() => MapGame.Run(map =>
    {
        var lamps = Light(map, 4);
        lamps[1].IsCalm = true;
        var swung = new List<int>();
        for (int second = 0; second < 13; second++)
        {
            Client.S.GameEvents.DoSecondsTimerTick();
            swung.AddRange(Enumerable.Range(0, 4).Where(x => Tween.IsRunning(lamps[x].Node.Children[0])));
            map.Stage.Seconds(0.9f);
        }

        Assert.Equal([0, 2, 3, 0], swung.Take(4));
    });

    private static bool IsInner(LampIcon lamp) => lamp.Node.Parent!.Owner.Name == "pRightIconsInner";

    private static LampIcon[] Light(MapGame map, int count)
    {
        string lamps = string.Concat(Enumerable.Repeat("<Box class=\"LampIcon\" w=\"132\"><Box size=\"132 150\"/></Box>", count));
        var template = new TemplateReader(map.Stage.Engine.Resources).Read(
            $"""
            <Box class="MapIcons" at="c" size="600 1000"><Col name="pLeftIcons" at="tl"/>
              <Row at="tr" cross="Start"><Col name="pRightIconsInner"/><Col name="pRightIcons">{lamps}</Col></Row>
              <Box name="pTools" at="br" size="132 370"/></Box>
            """,
            "Lamps");
        var made = template.Instantiate(WindowManager.S.GetWindow<MainWindow>()!.Node);
        map.Stage.Seconds(2);
        return [.. made.GetComponentsInChildren<LampIcon>(includeInactive: true).OrderBy(x => x.Node.Parent!.Owner.Name.Length).ThenBy(x => x.Node.SiblingIndex)];
    }
}

internal sealed class LampIcon : MapIcon
{
    public bool IsOn { get; set; } = true;

    public bool IsCalm { get; set; }

    public override Node? Waiting => IsCalm ? null : Node.Children[0];

    public override void UpdateView() => IsShown = IsOn;
}
