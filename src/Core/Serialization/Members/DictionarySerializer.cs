namespace LibCore.Serialization.Members;

internal sealed class DictionarySerializer<TKey, TValue>(ValueSerializer<TKey> keys, ValueSerializer<TValue> values)
    : ValueSerializer<Dictionary<TKey, TValue>?>
    where TKey : notnull
{
    public override void Write(Dictionary<TKey, TValue>? value, BinaryWriter writer)
    {
        writer.Write(value?.Count ?? 0);
        if (value == null)
            return;
        foreach (var (key, item) in value)
        {
            keys.Write(key, writer);
            values.Write(item, writer);
        }
    }

    public override Dictionary<TKey, TValue> Read(BinaryReader reader)
    {
        int count = Math.Max(0, reader.ReadCount());
        var result = new Dictionary<TKey, TValue>(count);
        for (int i = 0; i < count; i++)
            result.Add(keys.Read(reader), values.Read(reader));
        return result;
    }
}
