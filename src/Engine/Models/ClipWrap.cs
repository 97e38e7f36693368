namespace SceneEngine.Models;

/// <summary>What follows a clip's last frame.</summary>
public enum ClipWrap
{
    /// <summary>The first frame; it is the same as the last one.</summary>
    Loop = 0,

    /// <summary>The model's rest pose.</summary>
    Once = 1,

    /// <summary>The last frame stays.</summary>
    KeepLast = 2,
}
