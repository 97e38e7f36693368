namespace ContentTool.Building;

/// <summary>What a build step sees: the authored files, a place for its resources, and a store for results that are dear to make.</summary>
public sealed class BuildContext(string contentFolder, string outputFolder, string keepFolder)
{
    private readonly HashSet<string> written = new(StringComparer.Ordinal);

    public string ContentFolder { get; } = contentFolder;

    /// <summary>The resources written so far, by name.</summary>
    public IReadOnlyCollection<string> Written => written;

    /// <summary>The authored files below a folder of <c>content/</c>, in the order of their names.</summary>
    public IReadOnlyList<string> Files(string folder, string pattern)
    {
        string path = Path.Combine(ContentFolder, folder);
        return Directory.Exists(path)
            ? [.. Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>
    /// Writes one resource; the name is the one the game loads it by, with "/" between folders and the file's ending. One that stays the same is
    /// left alone, so that its time tells when it changed.
    /// </summary>
    public void Write(string resourceName, ReadOnlySpan<byte> bytes)
    {
        string path = Path.Combine(outputFolder, resourceName);
        lock (written)
            written.Add(resourceName);
        if (File.Exists(path) && bytes.SequenceEqual(File.ReadAllBytes(path)))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);

        // Programs that were built before, and may be running, have the old file by a hard link.
        File.Delete(path);
        using var file = File.Create(path);
        file.Write(bytes);
    }

    /// <summary>
    /// What <paramref name="make"/> gives for a definition, made once and kept as long as the definition stays the same.
    /// The key holds everything the result depends on, a number for the recipe's own version included.
    /// </summary>
    public byte[] Keep(string key, Func<byte[]> make)
    {
        string hash = Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(System.Text.Encoding.UTF8.GetBytes(key)));
        string path = Path.Combine(keepFolder, hash);
        if (File.Exists(path))
            return File.ReadAllBytes(path);
        byte[] bytes = make();

        // Moved into place whole: several builds may share one store, and several definitions be alike.
        Directory.CreateDirectory(keepFolder);
        string fresh = $"{path}.{Guid.NewGuid():N}";
        using (var file = File.Create(fresh))
            file.Write(bytes);
        File.Move(fresh, path, overwrite: true);
        return bytes;
    }
}
