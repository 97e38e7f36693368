using GameTests.App;
using OrvikClient.Platform;

namespace GameTests.Platform;

public class AnalyticsTests
{
    /// <summary>A profile that is not there yet counts as one in the tutorial.</summary>
    [Fact]
    public void Each_event_goes_where_its_kind_belongs() => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("analytics-").FullName;
        using (var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")), dataFolder: folder))
        {
            new SceneObject("analytics").AddComponent<AnalyticsController>();
            AnalyticsController.TrackEvent(MetricaKeys.newLevel, new("Level", 5), new("Level", 6));
            AnalyticsController.TrackEvent(MetricaKeys.tutEnd);
            AnalyticsController.TrackEvent(TrackTutorialMode.ForceTutorialGroup, MetricaKeys.newLevel, new("Level", 5), new("Level", 6));
            AnalyticsController.TrackEvent(MetricaKeys.mNewLevel2);
            AnalyticsController.MonetizationTrackIAPPurchase(7, "EUR", "4,99 €", 1, 4.99m);
        }

        Assert.Equal(
            [
                "AppMetrica 'Tutorial Steps' [Tutorial: Completed=]",
                "AppsFlyer 'Tutorial Steps: Tutorial: Completed' ",
                "AppMetrica 'Marketing' [Tutorial: Completed=]",
                "AppsFlyer 'Marketing: Tutorial: Completed' ",
                "AppMetrica 'Tutorial Steps' [New level=[Level=5]]",
                "AppsFlyer 'Tutorial Steps: New level' [Level=5]",
                "AppMetrica 'Marketing' [New level 2=]",
                "AppsFlyer 'Marketing: New level 2' ",
                "AppsFlyer 'af_purchase' [af_content_id=7],[af_quantity=1],[af_currency=EUR],[af_revenue=4.99]",
            ],
            File.ReadAllLines(Path.Combine(folder, "analytics.log")));
        Directory.Delete(folder, recursive: true);
    });

    /// <summary>The first event of a day is one without any other guard, and comes while the game starts.</summary>
    [Fact]
    public void A_full_disk_stops_no_game() => TestGame.Run(game =>
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "No disk here is always full");
        string folder = Directory.CreateTempSubdirectory("analytics-").FullName;
        File.CreateSymbolicLink(Path.Combine(folder, "analytics.log"), "/dev/full");
        using (var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")), dataFolder: folder))
        {
            new SceneObject("analytics").AddComponent<AnalyticsController>();
            AnalyticsController.TrackMultiLevelEvent(MetricaKeys.nextDayRetention, new Dictionary<string, object?> { ["1 minutes"] = null });
            AnalyticsController.TrackEvent(MetricaKeys.tutEnd);
        }

        Assert.Contains(game.Log.Lines, x => x.Contains("Analytics are not kept", StringComparison.Ordinal));
        Directory.Delete(folder, recursive: true);
    });

    /// <summary>Whoever has changed his preferences by hand may have left a digit too many.</summary>
    [Fact]
    public void The_game_starts_also_when_the_day_that_it_counts_is_none() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        started.Stage.Engine.Preferences.Set("LocalAnalytics.Date", $"{long.MaxValue}");
        started.GoToMap();
    });
}
