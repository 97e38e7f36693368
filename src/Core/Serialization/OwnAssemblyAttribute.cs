namespace LibCore.Serialization;

/// <summary>Marks an assembly whose record classes take part in the type registry.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class OwnAssemblyAttribute : Attribute
{
    public string? Tag { get; set; }
}
