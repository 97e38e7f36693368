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

    /// <summary>Turns whatever goes wrong in reading or writing a document into this one failure.</summary>
    public static T Guard<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception ex) when (ex is not BinSerializationException)
        {
            throw new BinSerializationException(ex.Message, ex);
        }
    }
}
