namespace LibCore.Serialization;

/// <summary>The one failure of the binary formats; its message is the text of the failure that caused it.</summary>
public sealed class BinSerializationException : Exception
{
    public BinSerializationException()
    {
    }

    public BinSerializationException(string message)
        : base(message)
    {
    }

    public BinSerializationException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
