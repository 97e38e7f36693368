namespace LibCore.Serialization;

/// <summary><see cref="Serializer"/> leaves this member out.</summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Field)]
public sealed class BinIgnoreAttribute : Attribute;
