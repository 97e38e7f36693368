/*
 * Checks the main thread's queue, clock and random source inside a TestGame. Each test runs its
 * body through TestGame.Run, which supplies MainThread.Current and the clock and log that are
 * inspected afterwards.
 */
using LibCore.Running;

namespace CoreTests.Running;

public class MainThreadTests
{
    [Fact]
    public void A_day_of_waiting_passes_at_once_and_on_one_thread() => TestGame.Run(async game =>
    {
        var thread = Thread.CurrentThread;
        var start = game.Clock.GetUtcNow();
        // The game's clock advances by exactly the awaited day, so the test takes no real time;
        // RunAside must leave this thread, while the await comes back to it.
        await MainThread.Current.Delay(TimeSpan.FromDays(1));
        int aside = await MainThread.Current.RunAside(() => Environment.CurrentManagedThreadId);

        Assert.Equal(start.AddDays(1), game.Clock.GetUtcNow());
        Assert.Same(thread, Thread.CurrentThread);
        Assert.NotEqual(thread.ManagedThreadId, aside);
    });

    [Fact]
    public void An_error_in_posted_work_is_logged_and_the_rest_goes_on() => TestGame.Run(game =>
    {
        bool later = false;
        MainThread.Current.Post(_ => throw new InvalidOperationException("broken"), null);
        MainThread.Current.Post(_ => later = true, null);
        // The second callback sets the flag, so leaving this wait proves that the queue outlived
        // the first callback's exception.
        game.RunUntil(() => later);
        game.Log.ExpectError("broken");
    });

    [Fact]
    public void The_same_seed_draws_the_same_luck()
    {
        // Each call starts its own game and takes one number from each of two generators, so the
        // last assertion shows that generators made in one game differ from each other.
        static List<int> Draw(int seed)
        {
            var drawn = new List<int>();
            TestGame.Run(_ => drawn.AddRange([MainThread.Current.Luck.NewRandom().Next(), MainThread.Current.Luck.NewRandom().Next()]), seed);
            return drawn;
        }

        Assert.Equal(Draw(5), Draw(5));
        Assert.NotEqual(Draw(5), Draw(6));
        Assert.Distinct(Draw(5));
    }
}
