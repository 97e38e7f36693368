namespace LibCore.Serialization;

/// <summary>A hand-written form of one type for <see cref="Serializer"/>.</summary>
public interface ICustomSerializer
{
    Type SerializableType { get; }

    void Write(object value, BinaryWriter writer);

    object Read(BinaryReader reader);
}
