using System.Collections.Concurrent;
using System.Diagnostics;

namespace Bench.Lobby;

/// <summary>How long a lobby took for its answers, by the kind of request.</summary>
internal sealed class Answers
{
    private readonly ConcurrentDictionary<string, (ConcurrentQueue<double> Times, StrongBox Failed)> kinds = new();
    private readonly long began = Stopwatch.GetTimestamp();

    /// <summary>Counts a failure and hands it on.</summary>
    public async Task<T> TimeAsync<T>(string kind, Func<Task<T>> ask)
    {
        var (times, failed) = kinds.GetOrAdd(kind, _ => (new(), new()));
        long start = Stopwatch.GetTimestamp();
        try
        {
            var answer = await ask();
            times.Enqueue(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            return answer;
        }
        catch
        {
            Interlocked.Increment(ref failed.Count);
            throw;
        }
    }

    public void Print()
    {
        double seconds = Stopwatch.GetElapsedTime(began).TotalSeconds;
        Console.WriteLine($"{"",-12}{"a second",10}{"median ms",11}{"p99 ms",10}{"longest",10}{"failed",8}");
        foreach (var (kind, (times, failed)) in kinds.OrderBy(x => x.Key))
        {
            double[] sorted = [.. times.Order().DefaultIfEmpty()];
            Console.WriteLine(
                $"{kind,-12}{times.Count / seconds,10:0.0}{sorted[sorted.Length / 2],11:0.0}{sorted[sorted.Length * 99 / 100],10:0.0}{sorted[^1],10:0.0}{failed.Count,8}");
        }
    }

    private sealed class StrongBox
    {
        public int Count;
    }
}
