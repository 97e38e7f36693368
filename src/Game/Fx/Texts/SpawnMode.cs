namespace OrvikClient.Fx;

/// <summary>Whether a text may fly beside others.</summary>
public enum SpawnMode
{
    Default = 0,

    /// <summary>Not while the same one is seen.</summary>
    SingleMessage = 1,

    /// <summary>Not while any is seen.</summary>
    Single = 2,
}
