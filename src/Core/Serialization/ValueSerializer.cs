namespace LibCore.Serialization;

/// <summary>The binary form of one type, without boxing its values.</summary>
public abstract class ValueSerializer<T> : ICustomSerializer
{
    public Type SerializableType => typeof(T);

    void ICustomSerializer.Write(object value, BinaryWriter writer) => Write((T)value, writer);

    object ICustomSerializer.Read(BinaryReader reader) => Read(reader)!;

    public abstract void Write(T value, BinaryWriter writer);

    public abstract T Read(BinaryReader reader);
}
