/*
 * Writes, spoils, locks and deletes files to see what SafeFile.TryRead makes of them. The reader
 * passed to it refuses content by throwing, as NotEmpty does with an empty file.
 */
using System.Text;
using LibCore.Files;

namespace CoreTests.Files;

public sealed class SafeFileTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no two tests share a folder.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("safefile").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_refused_file_falls_back_to_the_content_before()
    {
        string path = Path.Combine(folder, "new folder", "profile.data");
        // The folder does not exist yet, so Write has to create it. The second write leaves
        // "first" as the content to fall back to.
        SafeFile.Write(path, "first"u8);
        SafeFile.Write(path, "second"u8);

        Assert.True(SafeFile.TryRead(path, Encoding.UTF8.GetString, out string? read));
        Assert.Equal("second", read);

        // Empties the file behind SafeFile's back, as a broken write might.
        File.Create(path).Dispose();
        Assert.True(SafeFile.TryRead(path, NotEmpty, out read));
        Assert.Equal("first", read);

        SafeFile.Delete(path);
        // Delete has to remove the earlier content too, or "first" would be read again.
        Assert.False(SafeFile.TryRead(path, NotEmpty, out read));
    }

    [Fact]
    public void A_file_that_another_program_holds_is_no_missing_one()
    {
        string path = Path.Combine(folder, "profile.data");
        SafeFile.Write(path, "first"u8);
        // A false here would look like a missing file, and a caller might start afresh over data
        // that still exists. Throws wants IOException itself, so a FileNotFoundException would not
        // do.
        using (new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<IOException>(() => SafeFile.TryRead(path, NotEmpty, out _));
        Assert.True(SafeFile.TryRead(path, NotEmpty, out _));
    }

    private static string NotEmpty(byte[] bytes) =>
        bytes.Length > 0 ? Encoding.UTF8.GetString(bytes) : throw new InvalidDataException("empty");
}
