/*
 * Asks one BuildContext for the same text from up to eight threads at once, and expects each call
 * to return all 100,000 bytes.
 */
using ContentTool.Building;

namespace ContentToolTests;

public class BuildContextTests
{
    [Fact]
    public void Two_definitions_of_the_same_text_can_be_built_at_the_same_time()
    {
        var folder = Directory.CreateTempSubdirectory("keep-");
        var context = new BuildContext(folder.FullName, folder.FullName, Path.Combine(folder.FullName, "keep"));
        byte[] result = new byte[100_000];
        // Each round has a new text, which no earlier round has left in the keep folder.
        for (int round = 0; round < 20; round++)
            Parallel.For(0, 8, _ => Assert.Equal(result.Length, context.Keep($"text {round}", () => result).Length));
        folder.Delete(recursive: true);
    }
}
