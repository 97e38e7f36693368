using System.Diagnostics;

namespace LobbyTests;

/// <summary>A PostgreSQL server for the time of the tests, where one is installed.</summary>
internal static class Postgres
{
    private static readonly Lazy<string?> Server = new(Start);
    private static int databases;

    /// <summary>The connection string of a new, empty database. Skips the test when there is no server.</summary>
    public static string NewDatabase()
    {
        Assert.SkipWhen(Server.Value == null, "PostgreSQL is not installed");
        string name = $"lobby{Interlocked.Increment(ref databases)}";
        Run("createdb", "-h", Server.Value!, "-U", "lobby", name);
        return $"Host={Server.Value};Username=lobby;Database={name}";
    }

    private static string? Start()
    {
        if (Find("initdb") == null)
            return null;
        string folder = Directory.CreateTempSubdirectory("postgres-").FullName;
        if (Environment.IsPrivilegedProcess)
            Run("chown", "nobody", folder);
        string data = Path.Combine(folder, "data");
        Run("initdb", "-D", data, "-U", "lobby", "-A", "trust", "-E", "UTF8", "--locale=C", "-N");
        Run("pg_ctl", "start", "-w", "-D", data, "-l", Path.Combine(folder, "log"), "-o", $"-k {folder} -c listen_addresses= -c fsync=off -c max_connections=300");
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            Run("pg_ctl", "stop", "-D", data, "-m", "immediate");
            Directory.Delete(folder, recursive: true);
        };
        return folder;
    }

    private static string? Find(string program) => Environment.GetEnvironmentVariable("PATH")!.Split(':')
        .Concat(Directory.Exists("/usr/lib/postgresql") ? Directory.GetDirectories("/usr/lib/postgresql").Select(x => Path.Combine(x, "bin")) : [])
        .Select(x => Path.Combine(x, program)).FirstOrDefault(File.Exists);

    private static void Run(string program, params string[] args)
    {
        string path = Find(program)!;
        // The server refuses to work for root.
        var start = Environment.IsPrivilegedProcess && program != "chown"
            ? new ProcessStartInfo("runuser", ["-u", "nobody", "--", path, .. args])
            : new ProcessStartInfo(path, args);
        (start.RedirectStandardOutput, start.RedirectStandardError) = (true, true);
        start.WorkingDirectory = "/";
        using var process = Process.Start(start)!;
        string error = process.StandardError.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"{program}: {error}");
    }
}
