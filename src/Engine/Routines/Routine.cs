using System.Collections;
using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>
/// Steps spread over frames, written as an iterator and started with <see cref="Component.StartRoutine"/>. Between two steps it waits for
/// what it yielded:
/// <list type="bullet">
/// <item><c>null</c>, or anything not named here: the next frame;</item>
/// <item>an <see cref="IWait"/>, see <see cref="Wait"/>: until it stops saying wait;</item>
/// <item>another <see cref="Routine"/>: until that one has ended;</item>
/// <item>an iterator: its steps run first, as part of this routine;</item>
/// <item><see cref="Wait.EndOfFrame"/>: until this frame has been drawn.</item>
/// </list>
/// It can be awaited, too. An error ends it and is logged with the object's path.
/// </summary>
public sealed class Routine : IWait
{
    private readonly Component host;
    private readonly Stack<IEnumerator> steps = new();
    private object? waitsFor;
    private int frame = -1;
    private TaskCompletionSource? ended;

    internal Routine(Component host, IEnumerator steps)
    {
        this.host = host;
        this.steps.Push(steps);
    }

    /// <summary>True when the steps are done, have failed or were stopped.</summary>
    public bool IsDone { get; private set; }

    bool IWait.KeepWaiting => !IsDone;

    /// <summary>Ends it where it is; nothing of it runs any more.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        host.Dismiss(this);
        ended?.TrySetResult();
    }

    public TaskAwaiter GetAwaiter()
    {
        if (IsDone)
            return Task.CompletedTask.GetAwaiter();
        return (ended ??= new TaskCompletionSource()).Task.GetAwaiter();
    }

    /// <summary>Goes on when what it waits for has come; a step of this frame is never followed by another one in the same frame.</summary>
    internal void Resume(int currentFrame, bool isDrawn)
    {
        if (IsDone || isDrawn != (waitsFor == Wait.EndOfFrame) || (!isDrawn && frame == currentFrame))
            return;
        try
        {
            if (waitsFor is IWait { KeepWaiting: true })
                return;
            Step(currentFrame);
        }
        catch (Exception ex)
        {
            Engine.Report(host, "routine", ex);
            Stop();
        }
    }

    private void Step(int currentFrame)
    {
        waitsFor = null;
        frame = currentFrame;
        while (!IsDone)
        {
            if (!steps.Peek().MoveNext())
            {
                (steps.Pop() as IDisposable)?.Dispose();
                if (steps.Count > 0)
                    continue;
                Stop();
                return;
            }

            // Only iterators count as part of this routine: a yielded wait may well be enumerable.
            if (steps.Peek().Current is IEnumerator inner and not IWait)
            {
                steps.Push(inner);
                continue;
            }

            waitsFor = steps.Peek().Current;
            return;
        }
    }
}
