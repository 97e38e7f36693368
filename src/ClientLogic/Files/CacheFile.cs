using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the client could ask for again but keeps for the next start. A file that can't be read is removed.</summary>
internal static class CacheFile
{
    /// <summary>None when the file is missing or damaged.</summary>
    public static T? Read<T>(string name, LogCat log, string errorTitle, Func<BinaryReader, T?> read)
        where T : class
    {
        if (!Server.S.Files.Exists(name))
            return null;
        try
        {
            using var reader = new BinaryReader(new MemoryStream(Server.S.Files.Read(name)));
            return read(reader);
        }
        catch (Exception ex)
        {
            log.LogError(errorTitle + ex.Message);
            Remove(name, log);
            return null;
        }
    }

    public static void Write(string name, string errorTitle, Action<BinaryWriter> write)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        write(writer);
        Server.S.Files.WriteAsync(name, file.ToArray(), errorTitle).RunInParrallel(configureAwait: true);
    }

    public static void Remove(string name, LogCat log)
    {
        try
        {
            Server.S.Files.Delete(name);
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            log.LogError($"Failed to remove '{name}', error: {ex.Message}");
        }
    }
}
