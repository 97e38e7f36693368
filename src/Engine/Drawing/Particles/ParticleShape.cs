namespace SceneEngine;

/// <summary>How a particle's picture lies in space.</summary>
public enum ParticleShape
{
    /// <summary>Faces the camera.</summary>
    Sprite = 0,

    /// <summary>Stretched along its flight.</summary>
    Streak = 1,

    /// <summary>Lies on the ground.</summary>
    Flat = 2,

    /// <summary>Stands upright on its place.</summary>
    Pillar = 3,
}
