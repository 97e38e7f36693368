namespace OrvikClient.Fx;

/// <summary>Where a part of an effect appears.</summary>
public enum SpawnType
{
    /// <summary>Where its owner stands.</summary>
    World = 0,

    /// <summary>On the point of reference, and it stays there when that moves.</summary>
    RefPointLinked = 1,

    RefPointPositionXYZ = 2,

    /// <summary>On the ground below the point of reference.</summary>
    RefPointPositionXZ = 3,
}
