namespace RuvAzor.Data;

/// <summary>The property whose value is the record's key in its table.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PrimaryKeyAttribute : Attribute;
