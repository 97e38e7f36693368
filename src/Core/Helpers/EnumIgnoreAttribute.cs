namespace LibCore;

/// <summary>Leaves a member out of the choices of game data.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumIgnoreAttribute : Attribute;
