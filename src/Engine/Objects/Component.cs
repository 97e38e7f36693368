using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace SceneEngine;

/// <summary>
/// A part of a <see cref="SceneObject"/> that gives it behaviour or looks. Override the callbacks that are needed; which ones a class
/// overrides is found out once, so the others cost nothing.
/// <list type="number">
/// <item><see cref="OnCreate"/>, then <see cref="OnEnable"/>: inside the call that makes, adds or first activates the object.</item>
/// <item><see cref="OnStart"/>: once, before the first <see cref="OnUpdate"/>, when all objects made together exist.</item>
/// <item><see cref="OnUpdate"/> and, after all of those, <see cref="OnLateUpdate"/>: each frame while active and enabled.</item>
/// <item><see cref="OnDisable"/>: inside the call that deactivates; <see cref="OnDestroy"/>: at the end of the frame it was destroyed in.</item>
/// </list>
/// An error in a callback is logged with the object's path, and the frame goes on. A base class's callback is called first by those
/// who override it, except in <see cref="OnDestroy"/>, where it is called last.
/// </summary>
public abstract partial class Component : SceneEntity
{
    private bool enabled = true;
    private SceneObject? owner;

    /// <summary>The object this is a part of.</summary>
    [NotCopied]
    public SceneObject Owner
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object; make it with AddComponent");
        internal set => owner = value;
    }

    /// <summary>Where the object stands.</summary>
    public Node Node => Owner.Node;

    /// <summary>Where an interface element stands; an error on objects without a rectangle.</summary>
    public RectNode Rect => Owner.Node as RectNode
        ?? throw new InvalidOperationException($"{Owner.FullPath} is no interface element");

    /// <summary>Switches this part alone; a disabled part gets no frame callbacks and draws nothing.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (owner is { ActiveInHierarchy: true })
                Settle();
        }
    }

    /// <summary>Alive, enabled, and its object active in the scene.</summary>
    public bool IsActive => enabled && !IsDestroyed && owner is { ActiveInHierarchy: true };

    /// <summary>The game this runs in.</summary>
    protected static Engine Engine => Engine.Current;

    /// <summary>The times of the current frame.</summary>
    protected static FrameTime Frame => Engine.Current.Frame;

    /// <summary>
    /// Starts steps that are spread over frames; the first step runs at once. It ends when it is done, when it is stopped, and when the
    /// object is deactivated or destroyed. What a step may yield is listed at <see cref="Routine"/>.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Engine.Routines.Start(this, steps);

    /// <summary>Stops every routine started on this component.</summary>
    public void StopAllRoutines()
    {
        while (routines is [.., var last])
            last.Stop();
    }

    /// <summary>The first part of a class or interface on the same object.</summary>
    public T? GetComponent<T>()
        where T : class => Owner.GetComponent<T>();

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? found)
        where T : class => (found = Owner.GetComponent<T>()) != null;

    public override void Destroy()
    {
        if (IsDestroyed)
            return;
        if (this is Node)
            throw new InvalidOperationException($"{Owner.FullPath}: a node goes only with its object");
        IsDestroyed = true;
        Withdraw();
        Engine.BuryLater(this);
    }

    public override string ToString() => $"{owner?.FullPath} ({GetType().Name})";

    /// <summary>The object became part of the scene; its children and other parts are there too.</summary>
    protected internal virtual void OnCreate()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    protected internal virtual void OnStart()
    {
    }

    protected internal virtual void OnUpdate()
    {
    }

    protected internal virtual void OnLateUpdate()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    protected internal virtual void OnDestroy()
    {
    }

    /// <summary>The player came to the game's window or left it for another one.</summary>
    protected internal virtual void OnFocus(bool focused)
    {
    }

    /// <summary>The game was minimised or hidden (true), or came back.</summary>
    protected internal virtual void OnPause(bool paused)
    {
    }

    /// <summary>The game is about to end; everything still exists.</summary>
    protected internal virtual void OnQuit()
    {
    }

    /// <summary>The <see cref="Body"/> on this object touched something.</summary>
    protected internal virtual void OnTouch(Collider other)
    {
    }

    /// <summary>For the engine's own parts, before <see cref="OnEnable"/>: joins the lists that pictures, rays and sounds are made from.</summary>
    internal virtual void Join()
    {
    }

    /// <summary>The counterpart of <see cref="Join"/>.</summary>
    internal virtual void Leave()
    {
    }

    /// <summary>For the engine's own parts: moves on after tweens and before <see cref="OnLateUpdate"/>, as clips do.</summary>
    internal virtual void Animate()
    {
    }

    /// <summary>For the engine's own parts: moves on after <see cref="OnLateUpdate"/>, as particles and trails do.</summary>
    internal virtual void Simulate()
    {
    }
}
