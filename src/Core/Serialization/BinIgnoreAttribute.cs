namespace LibCore.Serialization;

/// <summary>The binary forms and copies of a record leave this member out.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class BinIgnoreAttribute : Attribute;
