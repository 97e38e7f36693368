namespace Play.Commands;

internal sealed class Frames : IPlayCommand
{
    public string Usage => "frames N";

    public string Help => "plays frames and prints how long they take and what they leave behind as garbage";

    public Action<PlayedGame> Read(Words words)
    {
        int count = Math.Max(1, words.Whole("N"));
        return game =>
        {
            var clock = TimeProvider.System;
            double[] times = new double[count];
            long[] garbage = new long[count];
            game.Frame();
            var worked = Environment.CpuUsage.TotalTime;
            for (int i = 0; i < count; i++)
            {
                long start = clock.GetTimestamp(), allocated = GC.GetAllocatedBytesForCurrentThread();
                game.Frame();
                game.FinishDrawing();
                times[i] = clock.GetElapsedTime(start).TotalMilliseconds;
                garbage[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
            }

            worked = Environment.CpuUsage.TotalTime - worked;
            Array.Sort(times);
            Array.Sort(garbage);
            Console.WriteLine(FormattableString.Invariant(
                $"{count} frames: median {times[count / 2]:f1} ms, 99 % under {times[(count - 1) * 99 / 100]:f1}, slowest {times[^1]:f1}; {worked.TotalMilliseconds / count:f1} ms of all processors and {garbage.Average():f0} bytes a frame, median {garbage[count / 2]}"));
        };
    }
}
