namespace LibCore.Serialization.Members;

internal sealed class OptionalSerializer<T>(ValueSerializer<T> inner) : ValueSerializer<T?>
    where T : struct
{
    public override void Write(T? value, BinaryWriter writer)
    {
        writer.Write(value.HasValue);
        if (value.HasValue)
            inner.Write(value.Value, writer);
    }

    public override T? Read(BinaryReader reader) => reader.ReadBoolean() ? inner.Read(reader) : null;
}
