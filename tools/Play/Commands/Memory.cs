using System.Diagnostics;

namespace Play.Commands;

internal sealed class Memory : IPlayCommand
{
    private const float Megabyte = 1 << 20;

    public string Usage => "memory";

    public string Help => "prints what the game holds by now: memory, open files, threads, objects and sounds";

    public Action<PlayedGame> Read(Words words) => static game =>
    {
        var engine = game.Engine;
        float held = GC.GetTotalMemory(forceFullCollection: true) / Megabyte;
        int objects = engine.Scenes.FindAll<Node>(includeInactive: true).Count;
        using var process = Process.GetCurrentProcess();
        Console.WriteLine(FormattableString.Invariant(
            $"after {engine.Frame.RealTime / 3600:f2} h: {held:f1} MB in use of {process.WorkingSet64 / Megabyte:f0}, ")
            + $"{process.HandleCount} open files, {process.Threads.Count} threads, {objects} objects, {engine.Audio.Voices.Count} sounds");
    };
}
