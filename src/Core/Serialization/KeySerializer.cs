namespace LibCore.Serialization;

/// <summary>The encodings of dictionary keys that are no enumeration.</summary>
public static class KeySerializer
{
    public static void KeyInt64(BinaryWriter s, long key) => s.Write(key);

    public static long KeyInt64(BinaryReader s) => s.ReadInt64();

    public static void KeyString(BinaryWriter s, string? key)
    {
        s.Write(key != null);
        if (key != null)
            s.Write(key);
    }

    public static string? KeyString(BinaryReader s) => s.ReadBoolean() ? s.ReadString() : null;
}
