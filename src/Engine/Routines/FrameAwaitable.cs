using System.Runtime.CompilerServices;

namespace SceneEngine;

/// <summary>What <c>await</c> gets from <see cref="FrameTime.Next"/> and <see cref="FrameTime.End"/>.</summary>
public readonly struct FrameAwaitable : INotifyCompletion
{
    private readonly ContinuationList moment;

    internal FrameAwaitable(ContinuationList moment) => this.moment = moment;

    public bool IsCompleted => false;

    public FrameAwaitable GetAwaiter() => this;

    public void GetResult()
    {
    }

    public void OnCompleted(Action continuation) => moment.Add(continuation);
}
