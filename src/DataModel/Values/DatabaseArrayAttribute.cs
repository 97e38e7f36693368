namespace RuvAzor.Data;

/// <summary>The enumeration's values, numbered from 1, index an array of a fixed length.</summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class DatabaseArrayAttribute(int maxCount) : Attribute
{
    public int MaxCount { get; } = maxCount;
}
