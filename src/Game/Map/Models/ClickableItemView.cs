using OrvikClient.Data;

namespace OrvikClient.Map;

/// <summary>A small find.</summary>
public sealed class ClickableItemView : BaseItemView
{
    [NotCopied]
    public ClickableItemParameters? Parameters { get; set; }
}
