namespace Desktop;

/// <summary>The player's files while a game plays with them, and its log. Two games in one folder would overwrite each other's files.</summary>
public sealed class GameFolder : IDisposable
{
    private readonly FileStream guard;

    /// <exception cref="StartException">It is in use, or cannot be used.</exception>
    public GameFolder(string path)
    {
        guard = Occupy(path);
        Log = new GameLog(Path.Combine(path, "game.log"));
    }

    public GameLog Log { get; }

    public void Dispose()
    {
        Log.Dispose();
        guard.Dispose();
    }

    private static FileStream Occupy(string path)
    {
        string running = Path.Combine(path, "running");
        try
        {
            Directory.CreateDirectory(path);
            return new FileStream(running, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None, 1, FileOptions.DeleteOnClose);
        }
        catch (IOException) when (File.Exists(running))
        {
            throw new StartException($"The game is running already with the files in {path}.\nAnother one can run beside it with --data DIR.");
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The player's files cannot be kept in {path}: {ex.Message}\nChoose another folder with --data DIR.");
        }
    }
}
