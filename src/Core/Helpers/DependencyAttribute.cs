namespace LibCore;

/// <summary>Marks a field that holds something its owner depends on.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DependencyAttribute : Attribute;
