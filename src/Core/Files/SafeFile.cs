namespace LibCore.Files;

/// <summary>
/// Writes files so that a killed game leaves the old content or the new one, never half of each:
/// the bytes go beside the old file, are flushed to the disk, and are then swapped in. The old content stays as ".old".
/// </summary>
public static class SafeFile
{
    /// <summary>Behind the name of a file that holds the content before the last write.</summary>
    public const string OldEnding = ".old";

    private const string NewEnding = ".new";

    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder)
            Directory.CreateDirectory(folder);
        string fresh = path + NewEnding;

        // Where there isn't room for all of it, nothing is begun: half a file would take the last room from the others.
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None, PreallocationSize = bytes.Length };
        using (var file = new FileStream(fresh, options))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }

        if (File.Exists(path))
            File.Replace(fresh, path, path + OldEnding);
        else
            File.Move(fresh, path);
    }

    /// <summary>What is written takes the old content's place when the stream is closed.</summary>
    public static Stream OpenWrite(string path) => new NewContent(path);

    /// <summary>
    /// Reads a file with <paramref name="read"/>. When it is missing or <paramref name="read"/> refuses it by throwing,
    /// the content before the last write is tried. False when neither can be read.
    /// </summary>
    /// <exception cref="IOException">One of them can't be opened now. Whoever took it for missing would write over it.</exception>
    public static bool TryRead<T>(string path, Func<byte[], T> read, out T? result)
    {
        Exception? locked = null;
        foreach (string candidate in new[] { path, path + OldEnding }.Where(File.Exists))
        {
            byte[]? bytes = null;
            try
            {
                bytes = File.ReadAllBytes(candidate);
                result = read(bytes);
                return true;
            }
            catch (Exception ex)
            {
                DebugEx.DefaultLog.LogWarning($"{candidate} cannot be read: {ex.Message}");
                if (bytes == null)
                    locked ??= ex;
            }
        }

        if (locked != null)
            throw new IOException(locked.Message, locked);
        result = default;
        return false;
    }

    /// <summary>Removes the file and everything kept beside it.</summary>
    public static void Delete(string path)
    {
        File.Delete(path);
        File.Delete(path + NewEnding);
        File.Delete(path + OldEnding);
    }

    private sealed class NewContent(string path) : MemoryStream
    {
        protected override void Dispose(bool disposing)
        {
            if (disposing && CanWrite)
                SafeFile.Write(path, ToArray());
            base.Dispose(disposing);
        }
    }
}
