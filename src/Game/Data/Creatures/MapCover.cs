namespace OrvikClient.Data;

/// <summary>Whom a creature on the map hides of those who stand with it.</summary>
public enum MapCover
{
    None,

    /// <summary>A tail or a fin hides who stands behind its left hand.</summary>
    Left,

    /// <summary>A claw hides who stands at its right hand, unless he is close behind it.</summary>
    Right,

    /// <summary>Wings hide everybody behind it.</summary>
    Behind,
}
