namespace LibCore;

/// <summary>Game data may choose among this enumeration's members.</summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class EditorEnumAttribute : Attribute;
