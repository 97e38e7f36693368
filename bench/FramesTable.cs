/*
 * Measures frames of a headless game and prints their time, the bytes they allocate and, for the
 * map, the layouts. Print brings the game to a prepared map by commands and measures whole seconds
 * there, then PrintUpdates and PrintWheel measure single frames in open windows. Measure takes
 * each sample and Middle picks the typical one. All steps share one game, so each must leave it as
 * the next needs it, with the icons shown again or the window closed.
 */
using OrvikClient.Bag;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Shop;
using OrvikClient.Tasks;
using OrvikClient.UI.Core;
using Play;
using SceneEngine;

namespace Bench;

/// <summary>
/// Plays the game without a window, and prints what the map costs while nothing happens, with its icons and without them, and what windows cost in
/// which something changes.
/// </summary>
internal static class FramesTable
{
    private const int FramesASecond = (int)(1 / PlayedGame.FrameSeconds);
    private const int SecondsInTurn = 20;
    private const int Updates = 200;
    private const int WheelFrames = 600;
    private const int NotchesToTheEnd = 20;

    /// <summary>On the map as a player who has every creature, and as many icons as there can be without a lobby.</summary>
    private static readonly string[] Beginning =
    [
        "fresh", "skip tutorial", "skip hints", "level 12", "cheat change-creatures 0,30", "cheat change-resources SoftCurrency,0", .. Enumerable.Repeat("restart", 4), "step 5", "cheat restart-longbonuses", "step 5",
        .. Enumerable.Repeat("back", 4), "step 60",
    ];

    /// <summary>
    /// Whole turns of 20 seconds are taken, so asking for 30 gives 40 with icons and 40 without. At
    /// zero both lists stay empty, and Middle throws.
    /// </summary>
    public static void Print(int seconds)
    {
        using var game = new PlayedGame(isHeadless: true);
        foreach (string line in Beginning)
            Do(game, line);
        var icons = game.Engine.Scenes.FindAll<MapIcons>().Single();
        int shown = game.Engine.Scenes.FindAll<MapIcon>().Count(x => x.IsShown);
        List<Second> with = [], without = [];

        // In turns: what else the computer does, and code that is still made faster, shall touch both alike.
        while (with.Count < seconds)
        {
            Show(true);
            Watch(game, with);
            Show(false);
            Watch(game, without);
        }

        Show(true);
        Print($"the map with {shown} icons", with);
        Print("the map without icons", without);
        foreach (var window in new[] { typeof(ShopWindow), typeof(InventoryWindow), typeof(QuestsWindow) })
            PrintUpdates(game, window);
        PrintWheel(game);

        void Show(bool v)
        {
            icons.Enabled = v;
            icons.Show(v);
            // These frames go by unmeasured, so that the work of switching does not count as the
            // map's cost.
            game.Pass(2);
        }
    }

    private static void Do(PlayedGame game, string line)
    {
        var words = new Words(line);
        Vocabulary.FindCommand(words).Read(words)(game);
    }

    private static void Watch(PlayedGame game, List<Second> seconds)
    {
        for (int i = 0; i < SecondsInTurn; i++)
        {
            var second = default(Second);
            for (int frame = 0; frame < FramesASecond; frame++)
            {
                int changes = RectNode.Changes;
                var (time, garbage) = Measure(() => game.Frame());
                // Counts the frames in which RectNode.Changes moved, not the changes themselves:
                // three changes in one frame add 1.
                second = new Second(second.Time + time, second.Garbage + garbage, second.Layouts + (RectNode.Changes != changes ? 1 : 0));
            }

            seconds.Add(second);
        }
    }

    /// <summary>The ordinary second is what counts: now and then something does happen.</summary>
    private static void Print(string what, List<Second> seconds) => Console.WriteLine(FormattableString.Invariant(
        $"{what,-40} {Middle(seconds, x => x.Time),6:f2} ms, {Middle(seconds, x => x.Garbage),6:f0} bytes and {seconds.Average(x => x.Layouts):f2} layouts a second"));

    private static void PrintUpdates(PlayedGame game, Type window)
    {
        var opened = WindowManager.S.PushWindow(window);
        game.Pass(2);
        var updates = new (double Time, double Garbage)[Updates];
        for (int i = 0; i < Updates; i++)
        {
            var change = Client.S.SendGlobalCheatAsync("change-resources", "SoftCurrency,1", OperationType.BlockInputSilently);
            // The request may be completed while events still wait in the queue, so frames go on
            // until both are done.
            while (!change.IsCompleted || !Client.S.GameEventQueue.IsEmpty)
            {
                var frame = Measure(() => game.Frame());
                // The slowest frame stands for the whole update, along with the bytes of that same
                // frame.
                if (frame.Time > updates[i].Time)
                    updates[i] = frame;
            }

            game.Pass(0.1f);
        }

        WindowManager.S.PopWindow(opened);
        game.Pass(2);
        PrintFrames($"the player's profile in {window.Name}", updates);
    }

    private static void PrintWheel(PlayedGame game)
    {
        WindowManager.S.PushWindow<ShopWindow>();
        game.Pass(2);
        var frames = new (double Time, double Garbage)[WheelFrames];
        game.Engine.Input.ReportMouse(game.Engine.Screen.Size / 2);
        for (int i = 0; i < WheelFrames; i++)
        {
            // Turns round every 20 frames: 0 to 19 give -1, 20 to 39 give 1, so the list keeps
            // moving instead of resting at one end.
            game.Engine.Input.ReportWheel(i / NotchesToTheEnd % 2 == 0 ? -1 : 1);
            frames[i] = Measure(() => game.Frame());
        }

        PrintFrames("the shop's list under the wheel", frames);
    }

    private static void PrintFrames(string what, (double Time, double Garbage)[] frames)
    {
        double[] times = [.. frames.Select(x => x.Time).Order()];
        // With 200 sorted times the middle is at index 100 and the 95 % mark at 190; with 600 they
        // are at 300 and 570.
        Console.WriteLine(FormattableString.Invariant(
            $"{what,-40} {times[times.Length / 2],6:f2} ms, 95 % under {times[times.Length * 95 / 100]:f2}, slowest {times[^1]:f2}; {Middle(frames, x => x.Garbage):f0} bytes"));
    }

    private static (double Time, double Garbage) Measure(Action frame)
    {
        // Allocations are counted for this thread alone; what other threads allocate during the
        // frame stays out.
        long start = TimeProvider.System.GetTimestamp(), allocated = GC.GetAllocatedBytesForCurrentThread();
        frame();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - allocated;
        return (TimeProvider.System.GetElapsedTime(start).TotalMilliseconds, garbage);
    }

    /// <summary>
    /// Of an even count it takes the upper middle: of four values, the one at index 2. Each value
    /// is sorted by itself, so the time and the garbage on one line may come from different
    /// samples.
    /// </summary>
    private static double Middle<T>(IReadOnlyCollection<T> all, Func<T, double> value) => all.Select(value).Order().ElementAt(all.Count / 2);

    private readonly record struct Second(double Time, double Garbage, int Layouts);
}
