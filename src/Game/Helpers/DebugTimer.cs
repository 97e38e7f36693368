using System.Globalization;

namespace OrvikClient.Helpers;

/// <summary>Measures a stretch of code by the real clock and writes it to the log: <c>using var timer = DebugTimer.Begin("Game: Load");</c></summary>
public sealed class DebugTimer(string tag) : IDisposable
{
    private readonly double start = Engine.Current.Frame.RealTime;

    public static DebugTimer Begin(string tag) => new(tag);

    public void End() => Dispose();

    public void Dispose()
    {
        string seconds = (Engine.Current.Frame.RealTime - start).ToString("0.000", CultureInfo.InvariantCulture);
        DebugEx.DefaultLog.Log($"<color={DebugEx.Color.Red}>[DebugTimer] {tag}: {seconds}s</color>");
    }
}
