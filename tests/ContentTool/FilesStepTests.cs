/*
 * Writes one faulty file into content/files of a fresh folder, runs FilesStep over it and expects
 * a FormatException. Its message has to start with the file's path and contain the reason given by
 * the case.
 */
using ContentTool.Building;
using ContentTool.Files;

namespace ContentToolTests;

public class FilesStepTests
{
    [Theory]
    [InlineData("version.xml", "<head><major>1.0</major></head>", "'minor' is missing")]
    [InlineData("version.xml", "<head><major>1.0</major><minor>13l</minor></head>", "'13l'")]
    [InlineData("buildConfig.xml", "<build><settings><isPublicBuild>True</isPublicBuild></settings></build>", "is missing")]
    [InlineData("buildConfig.xml", "<build><setings/></build>", "did you mean 'settings'")]
    [InlineData("product.json", """{ "IdentitySalt": "x", "Street": "" }""", "'Street'")]
    [InlineData("product.json", """{ "Streets": "" }""", "'IdentitySalt'")]
    [InlineData("clientSettings.json", "", "is empty")]
    [InlineData("testStore.json", """{ "Prices": { "gems": "free" } }""", "line 1")]
    public void A_slip_in_a_file_that_the_game_reads_at_its_start_stops_the_build(string name, string text, string reason)
    {
        var folder = Directory.CreateTempSubdirectory("files-");
        folder.CreateSubdirectory("content/files");
        // The writer must be closed before the build, or the text could still sit in its buffer
        // and the step would read an empty file.
        using (var file = new StreamWriter(Path.Combine(folder.FullName, "content", "files", name)))
            file.Write(text);
        var context = new BuildContext(Path.Combine(folder.FullName, "content"), Path.Combine(folder.FullName, "out"), Path.Combine(folder.FullName, "keep"));
        // Throws accepts this exact type only, so an XmlException or JsonException that slips
        // through unwrapped fails the test, even if its text fits.
        string message = Assert.Throws<FormatException>(() => new FilesStep().Build(context)).Message;
        Assert.StartsWith($"files/{name}: ", message, StringComparison.Ordinal);
        Assert.Contains(reason, message, StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }
}
