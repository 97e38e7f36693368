namespace LibCore.Bindable;

/// <summary>An object's inputs and a record's parameters don't go together.</summary>
public sealed class BindableParameterException : Exception
{
    public BindableParameterException()
    {
    }

    public BindableParameterException(string message)
        : base(message)
    {
    }

    public BindableParameterException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}
