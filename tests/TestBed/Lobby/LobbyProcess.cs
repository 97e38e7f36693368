using System.Diagnostics;

namespace TestBed;

/// <summary>A lobby in a process of its own, to be killed. Its program must lie beside the running one.</summary>
public sealed class LobbyProcess : IDisposable
{
    private readonly Process process;

    private LobbyProcess(Process process) => this.process = process;

    /// <summary>Where games reach it.</summary>
    public string Address { get; private set; } = "";

    public long Memory
    {
        get
        {
            process.Refresh();
            return process.WorkingSet64;
        }
    }

    public TimeSpan ProcessorTime => process.TotalProcessorTime;

    /// <summary>Waits until it answers.</summary>
    public static async Task<LobbyProcess> StartAsync(string folder, params string[] settings)
    {
        const string begin = "Now listening on: ";
        string[] args =
        [
            "--Urls", "http://127.0.0.1:0", "--contentRoot", folder, "--DataFolder", folder,
            "--LoginsPerAddress", "1000000", "--NewPlayersPerAddress", "1000000", "--RequestsPerSession", "1000000",
            "--Logging:Console:FormatterName", "simple", "--Logging:Console:FormatterOptions:SingleLine", "true", "--Logging:LogLevel:Default", "Error",
            "--Logging:LogLevel:Microsoft.Hosting.Lifetime", "Information", .. settings,
        ];
        string program = Path.Combine(AppContext.BaseDirectory, "Lobby");
        var result = new LobbyProcess(Process.Start(new ProcessStartInfo(program, args) { RedirectStandardOutput = true })!);
        var address = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        result.process.OutputDataReceived += (_, line) =>
        {
            if (line.Data == null)
                address.TrySetException(new InvalidOperationException("The lobby has ended"));
            else if (line.Data.Split(begin) is [_, var found])
                address.TrySetResult(found.Trim());
            else if (!line.Data.StartsWith("info", StringComparison.Ordinal))
                Console.WriteLine(line.Data);
        };
        result.process.BeginOutputReadLine();
        result.Address = await address.Task;
        return result;
    }

    public void Kill() => process.Kill();

    /// <summary>Asks it to end, as the system does, and returns its exit code.</summary>
    public async Task<int> EndAsync()
    {
        using var signal = Process.Start("sh", ["-c", $"kill {process.Id}"]);
        await process.WaitForExitAsync();
        return process.ExitCode;
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
