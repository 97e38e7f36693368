namespace LibCore.Utils;

/// <summary>Leaves the tags' own texts in place.</summary>
public sealed class DefaultDescriptionParser : DescriptionParser
{
    protected override void ReplaceTags(List<Token> tokens)
    {
    }
}
