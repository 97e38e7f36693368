namespace LibCore.Serialization;

/// <summary>The type GUID of a concrete polymorphic record class: a constant of the format.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct, Inherited = false)]
public sealed class BinSerializableAttribute(string guid) : Attribute
{
    public Guid Guid { get; } = new(guid);
}
