using System.Diagnostics.CodeAnalysis;

namespace SceneEngine;

/// <summary>
/// What can be destroyed: a <see cref="SceneObject"/> or a <see cref="Component"/>. A reference to it outlives it, so whoever keeps
/// one asks <see cref="SceneEntityExtensions.IsAlive"/> before using it.
/// </summary>
public abstract class SceneEntity
{
    /// <summary>True from the call of <see cref="Destroy"/> on, for everything below the destroyed object too.</summary>
    public bool IsDestroyed { get; internal set; }

    /// <summary>Counts as gone at once; the callbacks for disabling and destroying run at the end of the frame.</summary>
    public abstract void Destroy();
}

public static class SceneEntityExtensions
{
    /// <summary>True when there is something and it has not been destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this SceneEntity? entity) => entity is { IsDestroyed: false };

    /// <summary>The entity, or null when it has been destroyed: <c>target.OrNone()?.Hit()</c>.</summary>
    public static T? OrNone<T>(this T? entity)
        where T : SceneEntity => entity is { IsDestroyed: false } ? entity : null;
}
