namespace LibCore.Serialization.Members;

/// <summary>The classes that declare a type GUID, by class and by GUID.</summary>
internal sealed class ClassSerializers
{
    private const int ExpectedClasses = 512;
    private readonly Dictionary<Type, ClassSerializer> typeMap = new(ExpectedClasses);
    private readonly Dictionary<Guid, ClassSerializer> guidMap = new(ExpectedClasses);

    public void Add(Type type, Guid guid, ValueSerializers values)
    {
        try
        {
            if (type.IsAbstract)
                throw new InvalidOperationException("Cannot use [BinSerializable] on abstract classes");
            var entry = new ClassSerializer(type, guid, values);
            typeMap.Add(type, entry);
            guidMap.Add(guid, entry);
        }
        catch (Exception ex) when (ex is ArgumentException or InvalidOperationException)
        {
            throw new BinSerializationException($"Error processing type {type.FullName}: {ex.Message}", ex);
        }
    }

    /// <summary>Gives a known class a hand-written form.</summary>
    public bool TryReplace(ICustomSerializer serializer)
    {
        if (!typeMap.TryGetValue(serializer.SerializableType, out var entry))
            return false;
        entry.UseCustom(serializer);
        return true;
    }

    public ClassSerializer Find(Type type) => typeMap.TryGetValue(type, out var entry)
        ? entry
        : throw new InvalidOperationException($"[BinSerializable('GUID')] attribute required for type '{type.FullName}' in {BinarySerializer.Path}");

    public ClassSerializer Find(Guid guid) => guidMap.TryGetValue(guid, out var entry)
        ? entry
        : throw new InvalidOperationException($"Game type not found: '{guid}' while reading {BinarySerializer.Path}");
}
