namespace Desktop;

/// <summary>The player's files while a game plays with them, and its log. Two games in one folder would overwrite each other's files.</summary>
public sealed class GameFolder : IDisposable
{
    private readonly FileStream guard;
    private readonly string call;

    /// <exception cref="StartException">It is in use, or cannot be used.</exception>
    public GameFolder(string path)
    {
        guard = Occupy(path);
        call = CallIn(path);
        TakeCall();
        Log = new GameLog(Path.Combine(path, "game.log"));
    }

    public GameLog Log { get; }

    /// <summary>A file by which a second start asks the game here to show itself, until the game takes it away.</summary>
    public static string CallIn(string path) => Path.Combine(path, "call");

    /// <summary>For whoever wants to start another game there.</summary>
    public static string TellInUse(string path) =>
        $"The game is running already with the files in {path}.\nAnother one can run beside it with --data DIR.";

    public static bool IsInUse(string path)
    {
        try
        {
            using var guard = new FileStream(GuardIn(path), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
            return false;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            return File.Exists(GuardIn(path));
        }
    }

    /// <summary>Whether somebody has called since the last time.</summary>
    public bool TakeCall()
    {
        if (!File.Exists(call))
            return false;
        try
        {
            File.Delete(call);
            return true;
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            // On Windows whoever calls may still hold it.
            return false;
        }
    }

    public void Dispose()
    {
        Log.Dispose();
        guard.Dispose();
    }

    private static string GuardIn(string path) => Path.Combine(path, "running");

    private static FileStream Occupy(string path)
    {
        string running = GuardIn(path);
        try
        {
            Directory.CreateDirectory(path);
            return new FileStream(running, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(running))
        {
            throw new StartException(TellInUse(path));
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The player's files cannot be kept in {path}: {ex.Message}\nChoose another folder with --data DIR.");
        }
    }
}
