namespace RuvAzor.Data;

public enum CreatureCollectionState
{
    Unknown = 0,
    NotCollected = 1,
    Collected = 2,
}
