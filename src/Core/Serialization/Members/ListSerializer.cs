namespace LibCore.Serialization.Members;

internal sealed class ListSerializer<T>(ValueSerializer<T> element) : ValueSerializer<List<T>?>
{
    public override void Write(List<T>? value, BinaryWriter writer)
    {
        writer.Write(value?.Count ?? 0);
        for (int i = 0; i < value?.Count; i++)
            element.Write(value[i], writer);
    }

    public override List<T> Read(BinaryReader reader)
    {
        int count = reader.ReadCount();
        var result = new List<T>(count);
        for (int i = 0; i < count; i++)
            result.Add(element.Read(reader));
        return result;
    }
}
