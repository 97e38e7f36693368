/*
 * Builds small arenas from lines of text and checks the geometry that comes out. Build puts the
 * test's own lines behind the shared Ground text and hands both to ArenaBuilder.Build, so each
 * case has the same ground, path and tint. The tests then look at the pieces' triangles and
 * positions, or at the message of the FormatException. One test builds a box from Solid directly,
 * without any text.
 */
using System.Numerics;
using ContentTool.Arenas;
using ContentTool.Arenas.Building;
using SceneEngine.Models;

namespace ContentToolTests;

public class ArenaTests
{
    private const string Ground =
        "ground grass #6cc04a at 0 0 bright 7 2 reach 30\npath sand #fbeec2 through 0 0 1 0 20 1\ntint stone #e6dcc8 #86c85a\n";

    [Fact]
    public void Everything_shows_its_face_outwards_and_survives_its_bytes()
    {
        var built = Build("rock stone at 3 5 size 2\ncolumn stone at -4 9 size .5 cap");
        var read = SceneryData.FromBytes(built.ToBytes());

        Assert.Equal(built.Pieces.Length, read.Pieces.Length);
        foreach (var piece in read.Pieces)
        {
            for (int i = 0; i < piece.Triangles.Length; i += 3)
            {
                var (a, b, c) = (piece.Triangles[i], piece.Triangles[i + 1], piece.Triangles[i + 2]);
                // With corners (0,0,0), (1,0,0) and (0,1,0) the cross product is (0,0,1), so the
                // normals have to point to -z. The small allowance lets triangles without area
                // pass.
                var inwards = Vector3.Cross(piece.Positions[b] - piece.Positions[a], piece.Positions[c] - piece.Positions[a]);
                Assert.True(Vector3.Dot(inwards, piece.Normals[a] + piece.Normals[b] + piece.Normals[c]) <= 1e-4f);
            }
        }
    }

    [Fact]
    public void Nothing_grows_on_the_path()
    {
        var bare = Build("");
        var grown = Build("grass lush #d8f488 count 900 within -20 20 2 15 tall .1 .2");

        var blades = grown.Pieces.Where(x => x.Kind == SceneryKind.Thin).SelectMany(x => x.Positions).ToArray();
        // The bare arena has no thin pieces, so those of the other one come from the grass line.
        // Assert.All passes on an empty list, hence the check for blades before it.
        Assert.DoesNotContain(bare.Pieces, x => x.Kind == SceneryKind.Thin);
        Assert.NotEmpty(blades);
        Assert.All(blades, x => Assert.True(MathF.Abs(x.X) > 0.6f));
    }

    [Fact]
    public void A_box_has_six_flat_faces()
    {
        // The sizes are measured from the centre: each corner lies at ±1, ±2, ±3. Six faces of two
        // triangles make twelve.
        var box = new Solid(20).Box(1, 2, 3).Facets();

        Assert.Equal(12, box.Triangles.Length / 3);
        Assert.All(box.Positions, p => Assert.True(Vector3.Distance(new Vector3(1, 2, 3), Vector3.Abs(p)) < 1e-4f));
    }

    [Theory]
    [InlineData("rock marble at 1 1", "marble")]
    [InlineData("rock stone at 1 1 sise 2", "sise")]
    [InlineData("statue stone at 1 1", "statue")]
    public void A_mistake_is_named_with_its_line(string line, string word)
    {
        var fault = Assert.Throws<FormatException>(() => Build(line));

        Assert.StartsWith("Here.txt(4): ", fault.Message, StringComparison.Ordinal);
        Assert.Contains(word, fault.Message, StringComparison.Ordinal);
    }

    private static SceneryData Build(string text) => ArenaBuilder.Build("Here.txt", Ground + text, x =>
        throw new FormatException($"no plant '{x}'"));
}
