namespace RuvAzor.Data;

public enum CreatureCollectionState
{
    Unknown = 0,

    /// <summary>Looked at, but not owned.</summary>
    NotCollected = 1,

    Collected = 2,
}
