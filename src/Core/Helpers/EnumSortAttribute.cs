namespace LibCore;

/// <summary>The order in which an enumeration's members are offered as choices.</summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class EnumSortAttribute(EnumSortMode sort) : Attribute
{
    public EnumSortMode SortMode { get; } = sort;
}
