using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <content>Effects made from templates. A missing template gives none and does nothing.</content>
public sealed partial class ParticleFx
{
    /// <summary>Fewer are never thinned out.</summary>
    private const int FewParticles = 10;

    [ThreadStatic] private static float? emissionScale;

    /// <summary>The share of particles that the chosen quality shows; effects take it over when they are made.</summary>
    public static float EmissionScale
    {
        get => emissionScale ?? 1;
        set => emissionScale = value;
    }

    /// <summary>Plays a copy; it destroys itself at its end, or stays until somebody calls <see cref="Kill"/>.</summary>
    /// <param name="pos">In the world; the parent's own place without one.</param>
    public static ParticleFx? CloneAndPlay(
        ParticleFx? template, Node? parent, Vector3? pos, Quaternion? rot, float scale, float limitLifetime, bool autoDestroy,
        TimeProvider? updater)
    {
        if (!template.IsAlive())
            return null;
        var clone = template.Instantiate(parent);
        clone.Stand(pos, rot, scale);
        clone.Play(returnToPool: false, limitLifetime, autoDestroy ? Kill : null, updater);
        return clone;
    }

    /// <summary>Plays one from a pool, where it goes back at its end.</summary>
    /// <param name="parent">The pool's root without one.</param>
    public static ParticleFx? Borrow(
        MultiObjectPool pool, ParticleFx? template, Node? parent, Vector3? pos, Quaternion? rot, float scale, float limitLifetime, TimeProvider? updater)
    {
        if (!template.IsAlive() || pool.LockObj(template) is not { } fx)
            return null;
        fx.Node.SetParent(parent ?? pool.Root.Node, keepWorld: false);
        fx.Stand(pos, rot, scale);
        fx.Play(returnToPool: true, limitLifetime, updater: updater);
        return fx;
    }

    public static ParticleFx? FireAndForget(
        ParticleFx? template, Node? parent = null, Vector3? pos = null, Quaternion? rot = null, float scale = 1,
        float limitLifetime = NoTime,
        TimeProvider? updater = null) => CloneAndPlay(template, parent, pos, rot, scale, limitLifetime, autoDestroy: true, updater);

    /// <summary>For effects that last as long as their owner likes.</summary>
    public static ParticleFx? CloneAndPlaySingle(
        ParticleFx? template, Node? parent = null, Vector3? pos = null, Quaternion? rot = null, float scale = 1,
        TimeProvider? updater = null) =>
        CloneAndPlay(template, parent, pos, rot, scale, NoTime, autoDestroy: false, updater);

    public static void Kill(ParticleFx? fx)
    {
        if (!fx.IsAlive())
            return;
        Tween.Kill(fx.Node);
        fx.Owner.Destroy();
    }

    /// <summary>Resets it as for its return to a pool.</summary>
    public static void Deactivate(ParticleFx? fx) => fx.OrNone()?.OnBeforeUnlock();

    private void Stand(Vector3? pos, Quaternion? rot, float scale)
    {
        if (pos is { } place)
            Node.Position = place;
        else
            Node.LocalPosition = Vector3.Zero;
        if (rot is { } turn)
            Node.Rotation = turn;
        else
            Node.LocalRotation = Quaternion.Identity;
        Node.SetLocalScale(scale);
    }
}
