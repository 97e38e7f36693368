/*
 * Reads the test dog with one more line at its end, and checks either the message for a faulty
 * line or the shapes and joints that a good one adds.
 */
namespace ContentToolTests.Models;

public class DefinitionReaderTests
{
    [Theory]
    [InlineData("ball tail at 0 0 0 size .1", "no bone 'tail'")]
    [InlineData("ball head at 0 0 0 size .1 blnd .03", "unknown word 'blnd'")]
    [InlineData("ball head size .1", "'at' is missing")]
    [InlineData("ball head at 0 0 size .1", "'at' needs three numbers")]
    [InlineData("blob head at 0 0 0 size .1", "blob")]
    public void Mistakes_are_told_with_their_line(string line, string message)
    {
        var fault = Assert.Throws<FormatException>(() => TestModels.ReadDogWith(line));
        Assert.Contains("dog.txt(24): ", fault.Message, StringComparison.Ordinal);
        Assert.Contains(message, fault.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void A_left_bone_brings_its_right_one()
    {
        var dog = TestModels.ReadDogWith("limb footFL from .1 .1 .1 to .2 .1 .1 radius .05");
        // One limb line adds two shapes to the last part, the left one first and then its mirror
        // image.
        var (left, right) = (dog.Parts[^1].Shapes[^2], dog.Parts[^1].Shapes[^1]);
        Assert.Equal("footFL", dog.Joints[left.Bone].Name);
        Assert.Equal("footFR", dog.Joints[right.Bone].Name);
        Assert.Equal(left.Centre with { X = -left.Centre.X }, right.Centre);
        // The text defines left legs only, so the right foot must also hang on a right shin, not
        // on the left one.
        Assert.Equal("shinFR", dog.Joints[dog.Joints[right.Bone].Parent].Name);
    }
}
