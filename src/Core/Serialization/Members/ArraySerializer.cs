namespace LibCore.Serialization.Members;

internal sealed class ArraySerializer<T>(ValueSerializer<T> element) : ValueSerializer<T[]?>
{
    public override void Write(T[]? value, BinaryWriter writer)
    {
        writer.Write(value?.Length ?? 0);
        foreach (var item in value ?? [])
            element.Write(item, writer);
    }

    public override T[] Read(BinaryReader reader)
    {
        var result = new T[reader.ReadCount()];
        for (int i = 0; i < result.Length; i++)
            result[i] = element.Read(reader);
        return result;
    }
}
