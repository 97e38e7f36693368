using LibCore.Serialization;

namespace RuvAzor.Lobby;

/// <summary>Records as the database keeps them: their bare fields.</summary>
internal static class Records
{
    public static byte[] Write(Record record)
    {
        var bytes = new MemoryStream();
        record.Write(new BinaryWriter(bytes));
        return bytes.ToArray();
    }

    public static T Read<T>(byte[] bytes)
        where T : Record, new()
    {
        var record = new T();
        record.Read(new BinaryReader(new MemoryStream(bytes, writable: false)));
        return record;
    }

    /// <summary>None when the disk has spoilt it: one bad record must not stand in everybody's way.</summary>
    public static T? TryRead<T>(byte[] bytes)
        where T : Record, new()
    {
        try
        {
            return BinSerializationException.Guard(() => Read<T>(bytes));
        }
        catch (BinSerializationException)
        {
            return null;
        }
    }
}
