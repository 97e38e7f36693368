namespace SceneEngine.Models;

/// <summary>How a piece of scenery is drawn.</summary>
public enum SceneryKind
{
    /// <summary>Open ground: the colours' alpha tells how far it is from a path, see <see cref="Shaders.Ground"/>.</summary>
    Ground = 0,

    /// <summary>Things that throw shadows.</summary>
    Solid = 1,

    /// <summary>Things whose shadows nobody would miss.</summary>
    Far = 2,

    /// <summary>Grass, flowers, leaves: seen from both sides.</summary>
    Thin = 3,
}
