/*
 * Checks that a banner's countdown follows the client's seconds tick, listens only once however
 * often it is initialised, and stops at zero or when it is destroyed. TickingBanner counts the
 * calls of the tick handler, and the count runs on through the whole test, so each expected number
 * builds on the one before.
 */
using GameTests.Map;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;

namespace GameTests.UI.Controls;

public class BannerInfoListItemTests
{
    [Fact]
    public void A_banner_counts_its_own_seconds_down_until_it_goes() => MapGame.Run(map =>
    {
        var banner = new TemplateReader(map.Stage.Engine.Resources)
            .Read("<Box class=\"TickingBanner\"><Text name=\"lbTitle\"/><Box name=\"timer\"><Text name=\"lbTimer\"/></Box></Box>", "Banner")
            .Instantiate(WindowManager.S.Node).GetComponent<TickingBanner>()!;
        var lbTimer = banner.Owner.GetComponentsInChildren<Text>(includeInactive: true).Single(x => x.Owner.Name == "lbTimer");

        banner.Init(new Content(3));
        // The fourth tick comes with no seconds left, and the label keeps 00:01 instead of showing
        // zero.
        Assert.Equal(["00:03", "00:02", "00:01", "00:01"], Enumerable.Range(0, 4).Select(_ => Tick()));
        Assert.Equal(4, banner.Ticks);

        banner.Init(new Content(3));
        banner.Init(new Content(3));
        Tick();
        // One tick after two calls of Init takes the count from 4 to 5; a handler added twice
        // would make it 6.
        Assert.Equal(5, banner.Ticks);

        banner.Init(new Content(0));
        Tick();
        Assert.Equal((5, false), (banner.Ticks, lbTimer.Owner.ActiveInHierarchy));

        banner.Init(new Content(3));
        banner.Owner.Destroy();
        map.Stage.Frames(2);
        int last = banner.Ticks;
        Tick();
        Assert.Equal(last, banner.Ticks);

        string Tick()
        {
            // The tick is raised before the clock moves, so the first one still shows the full
            // 00:03.
            Client.S.GameEvents.DoSecondsTimerTick();
            map.Clock.Sleep(TimeSpan.FromSeconds(1));
            return lbTimer.Value;
        }
    });

    private sealed record Content(int TimeSec) : IBannerInfoContext
    {
        public Texture? BannerImage => null;

        public Color TitleColor => Color.White;

        public string Title => "";

        public string Info => "";
    }
}

internal sealed class TickingBanner : BannerInfoListItem
{
    public int Ticks { get; private set; }

    protected override void GameEvents_OnSecondsTick()
    {
        // Counting comes before the base call, so a tick counts whatever the base does with it.
        Ticks++;
        base.GameEvents_OnSecondsTick();
    }
}
