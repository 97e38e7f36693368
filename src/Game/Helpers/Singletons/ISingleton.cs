namespace OrvikClient.Helpers;

/// <summary>Marks a manager of which one instance at a time is reached through its class.</summary>
public interface ISingleton
{
    /// <summary>The living instance of the manager's class, whichever instance is asked.</summary>
    Component? Current { get; }
}
