namespace OrvikClient.UI.Core.Exceptions;

/// <summary>The interface was used in a way that can't work.</summary>
public class UIException : Exception
{
    public UIException()
    {
    }

    public UIException(string message)
        : base(message)
    {
    }

    public UIException(string message, Exception inner)
        : base(message, inner)
    {
    }
}
