using LibCore.Running;

namespace OrvikClient.App;

/// <summary>
/// Tells whoever shows it how far something long has come. The awaited forms leave one frame in which the news can be seen; nobody waits when
/// nobody looks.
/// </summary>
public static class ProgressIndicator
{
    private static readonly LogCat Log = new("Core");
    private static readonly PerGame<Listeners> Own = new(() => new Listeners());

    public delegate void ProgressEvent();

    /// <param name="deltaPercent">How much further it is than before.</param>
    public delegate void ProgressChangedEvent(int deltaPercent);

    public static event ProgressEvent? OnBeginProgress
    {
        add => Own.Value.Begin += value;
        remove => Own.Value.Begin -= value;
    }

    public static event ProgressChangedEvent? OnProgressChanged
    {
        add => Own.Value.Changed += value;
        remove => Own.Value.Changed -= value;
    }

    public static event ProgressEvent? OnEndProgress
    {
        add => Own.Value.End += value;
        remove => Own.Value.End -= value;
    }

    public static void BeginLoad()
    {
        Own.Value.LastStep = Engine.Current.Frame.RealTime;
        Own.Value.Begin?.Invoke();
    }

    /// <param name="deltaPercent">How much further it is than before.</param>
    /// <param name="debugName">What has been done; the log tells how long it took.</param>
    public static void Step(int deltaPercent, string debugName)
    {
        double now = Engine.Current.Frame.RealTime;
        Log.Log(FormattableString.Invariant($"{debugName}: {(now - Own.Value.LastStep) * 1000:0} ms"));
        Own.Value.LastStep = now;
        Own.Value.Changed?.Invoke(deltaPercent);
    }

    public static void EndLoad() => Own.Value.End?.Invoke();

    public static Task BeginLoadAsync()
    {
        BeginLoad();
        return LetShowAsync(Own.Value.Begin);
    }

    public static Task StepAsync(int deltaPercent, string debugName)
    {
        Step(deltaPercent, debugName);
        return LetShowAsync(Own.Value.Changed);
    }

    public static Task EndLoadAsync()
    {
        EndLoad();
        return LetShowAsync(Own.Value.End);
    }

    private static async Task LetShowAsync(Delegate? listeners)
    {
        if (listeners != null)
            await Engine.Current.Frame.Next();
    }

    private sealed class Listeners
    {
        /// <summary>By the real clock.</summary>
        public double LastStep { get; set; }

        public ProgressEvent? Begin { get; set; }

        public ProgressChangedEvent? Changed { get; set; }

        public ProgressEvent? End { get; set; }
    }
}
