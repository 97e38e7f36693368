/*
 * Covers three helpers for asynchronous and event code: AsyncEvent, which holds waiters until it
 * is fired or reset, AsIEnumerator, which lets a step-by-step routine wait for a task, and
 * InvokeBool, which asks all handlers of a delegate. The event test runs inside TestGame.Run; the
 * others need no game.
 */
namespace CoreTests.Running;

public class AsyncEventTests
{
    [Fact]
    public void A_reset_sends_the_waiters_away_and_a_fired_event_lets_all_pass() => TestGame.Run(async () =>
    {
        var gate = new AsyncEvent();
        Task first = gate.WaitAsync(), second = gate.WaitAsync(TestContext.Current.CancellationToken);
        // Reset cancels the tasks already handed out, yet the event stays usable: the third wait
        // below is pending again.
        gate.Reset();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => first);
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => second);

        var third = gate.WaitAsync();
        Assert.False(third.IsCompleted);
        gate.FireEvent();
        await third;
        Assert.True(gate.WaitAsync().IsCompletedSuccessfully);
        // A cancelled token wins even though the event has already fired.
        Assert.True(gate.WaitAsync(new CancellationToken(canceled: true)).IsCanceled);
    });

    [Fact]
    public void A_routine_steps_until_its_task_ends()
    {
        var source = new TaskCompletionSource<int>();
        using var steps = source.Task.AsIEnumerator();
        // While the task is pending, each step yields the default 0; after completion one more
        // step yields the result, then the routine ends.
        Assert.True(steps.MoveNext() && steps.Current == 0);
        source.SetResult(5);
        Assert.True(steps.MoveNext() && steps.Current == 5);
        Assert.False(steps.MoveNext());

        var failed = Task.FromException(new InvalidOperationException("broken")).AsIEnumerator();
        Assert.Contains("broken", Assert.Throws<AggregateException>(() => failed.MoveNext()).Message, StringComparison.Ordinal);
    }

    [Fact]
    public void Every_handler_is_asked()
    {
        int asked = 0;
        // The handlers return false, true and false. A plain multicast call would give only the
        // last answer, so true shows the answers are joined with "or".
        Func<bool, bool>? ask = x => ++asked == 0 || x;
        ask += x => ++asked == 2;
        ask += _ => ++asked == 0;
        Assert.True(ask.InvokeBool(false));
        Assert.Equal(3, asked);
        Assert.False(((Func<bool>?)null).InvokeBool());
    }
}
