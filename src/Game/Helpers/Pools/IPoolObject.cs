namespace OrvikClient.Helpers;

/// <summary>A component on the topmost object of a pooled instance that wants to hear from its pool.</summary>
public interface IPoolObject
{
    /// <summary>The instance is being handed out.</summary>
    void OnBeforeLock();

    /// <summary>The instance has just been made, or is being taken back.</summary>
    void OnBeforeUnlock();
}
