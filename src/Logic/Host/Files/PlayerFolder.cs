using LibCore.Files;

namespace RuvAzor.Host;

/// <summary>The folder on the disk that holds the player's files. A game that is killed while it writes leaves each of them old or new, never half.</summary>
public sealed class PlayerFolder(string path)
{
    public string[] GetProfileFileNames() => Directory.Exists(path)
        ? [.. Directory.GetFiles(path, "profile*.data").Select(x => Path.GetFileName(x).ToLowerInvariant())]
        : [];

    public bool FileExists(string fileName) => File.Exists(PathOf(fileName));

    public Stream ReadFile(string fileName) => File.OpenRead(PathOf(fileName));

    public Stream WriteFile(string fileName) => SafeFile.OpenWrite(PathOf(fileName));

    public void DeleteFile(string fileName) => SafeFile.Delete(PathOf(fileName));

    public void DeleteFolder(string folderName)
    {
        if (Directory.Exists(PathOf(folderName)))
            Directory.Delete(PathOf(folderName), recursive: true);
    }

    private string PathOf(string fileName) => Path.Combine(path, fileName);
}
