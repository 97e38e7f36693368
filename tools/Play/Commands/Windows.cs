using LibCore.Running;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using OrvikClient.UI.Core.Exceptions;

namespace Play.Commands;

internal sealed class Windows : IPlayCommand
{
    private const float Seconds = 0.7f;
    private const int FramesAlone = 64;

    public string Usage => "windows TIMES";

    public string Help => "opens every window that needs no arguments so many times and prints its slowest frames and what stays in memory";

    public Action<PlayedGame> Read(Words words)
    {
        int times = Math.Max(2, words.Whole("TIMES"));
        return game =>
        {
            game.WaitForGame();
            double[] alone = [.. Enumerable.Range(0, FramesAlone).Select(_ => Time(game)).Order()];
            Console.WriteLine(FormattableString.Invariant($"a frame of the map alone takes {alone[FramesAlone / 2]:f1} ms"));
            Console.WriteLine($"{"milliseconds:",-36}   first  second   later    kB kept");
            var types = typeof(BaseWindow).Assembly.GetTypes().Where(x => x.IsSubclassOf(typeof(BaseWindow)) && !x.IsAbstract && x != typeof(MainWindow));
            foreach (var type in types.OrderBy(x => x.Name))
                Measure(game, type, times);
        };
    }

    private static void Measure(PlayedGame game, Type type, int times)
    {
        double[] slowest = new double[times];
        long kept = 0;
        for (int i = 0; i < times; i++)
        {
            if (i == 2)
                kept = GC.GetTotalMemory(forceFullCollection: true);
            if (Open(game, type) is not { } slow)
                return;
            slowest[i] = slow;
        }

        kept = times > 2 ? GC.GetTotalMemory(forceFullCollection: true) - kept : 0;
        double later = times > 2 ? slowest[2..].Order().ElementAt((times - 2) / 2) : slowest[1];
        Console.WriteLine(FormattableString.Invariant($"{type.Name,-36} {slowest[0],7:f1} {slowest[1],7:f1} {later,7:f1} {kept / 1024,10}"));
    }

    private static double Time(PlayedGame game)
    {
        long start = TimeProvider.System.GetTimestamp();
        game.Frame();
        game.FinishDrawing();
        return TimeProvider.System.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <returns>Its slowest frame; none when it didn't stay open.</returns>
    private static double? Open(PlayedGame game, Type type)
    {
        BaseWindow? window = null;
        bool isSeen = false;
        double slowest = 0;

        // Within the frame, as when somebody presses a button.
        MainThread.Current.Post(_ => window = Push(type), null);
        for (float passed = 0; passed < Seconds; passed += PlayedGame.FrameSeconds)
        {
            slowest = Math.Max(slowest, Time(game));
            isSeen |= window is { IsVisible: true };
        }

        if (window != null && WindowManager.S.IsInStack(window))
            WindowManager.S.PopWindow(window);
        else
            isSeen = false;
        game.Pass(Seconds);
        return isSeen ? slowest : null;
    }

    private static BaseWindow? Push(Type type)
    {
        try
        {
            return WindowManager.S.PushWindow(type);
        }
        catch (UIException)
        {
            return null;
        }
    }
}
