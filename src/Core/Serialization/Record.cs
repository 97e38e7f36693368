namespace LibCore.Serialization;

/// <summary>A record whose one list of fields serves both writing and reading, so that the two can't drift apart.</summary>
public abstract class Record : IFastSerializable
{
    public void Write(BinaryWriter s) => Fields(new FieldStream(s));

    public void Read(BinaryReader s) => Fields(new FieldStream(s));

    /// <summary>
    /// Hands every field to the stream in the format's order and keeps what comes back:
    /// <c>Level = f.Int32(Level);</c>. While writing, the same value comes back.
    /// </summary>
    protected abstract void Fields(FieldStream f);
}
