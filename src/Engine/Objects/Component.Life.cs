namespace SceneEngine;

/// <summary>Where a component is in its life, and the calls that follow from it.</summary>
public abstract partial class Component
{
    private List<Routine>? routines;
    private bool isCreated;
    private bool isRunning;
    private bool hasJoined;

    internal ComponentClass? Class { get; set; }

    internal bool IsStarted { get; private set; }

    /// <summary>True while the component takes part in the frames: enabled, active, and not destroyed.</summary>
    internal bool TakesPart => hasJoined;

    /// <summary>The frame lists that hold the component; they let go of it themselves when they next come across it.</summary>
    internal Callbacks ListedFor { get; set; }

    /// <summary>Brings the component to where its object's and its own switches want it, with the callbacks on the way.</summary>
    internal void Settle()
    {
        if (!isCreated)
        {
            if (IsDestroyed || !Owner.ActiveInHierarchy)
                return;
            isCreated = true;
            Call(Callbacks.Create);
        }

        bool wanted = IsActive;
        if (wanted == isRunning)
            return;
        isRunning = wanted;
        if (wanted)
        {
            hasJoined = true;
            Join();
            Engine.Loop.Add(this);
            Call(Callbacks.Enable);
        }
        else
        {
            Withdraw();
            Call(Callbacks.Disable);
        }
    }

    /// <summary>Leaves the frames and pictures at once; the callbacks come later when the component has been destroyed.</summary>
    internal void Withdraw()
    {
        if (!hasJoined)
            return;
        hasJoined = false;
        Leave();
    }

    /// <summary>The last callbacks of a destroyed component.</summary>
    internal void Bury()
    {
        StopAllRoutines();
        if (isRunning)
        {
            isRunning = false;
            Call(Callbacks.Disable);
        }

        if (isCreated)
        {
            isCreated = false;
            Call(Callbacks.Destroy);
        }
    }

    /// <summary>The handlers that a template hung on this component's events.</summary>
    internal List<AuthoredHandler>? AuthoredHandlers { get; private set; }

    internal void AddHandler(AuthoredHandler handler)
    {
        (AuthoredHandlers ??= []).Add(handler);
        handler.HangOn(this);
    }

    internal void Adopt(Routine routine) => (routines ??= []).Add(routine);

    internal void Dismiss(Routine routine) => routines?.Remove(routine);

    internal void Touch(Collider other)
    {
        try
        {
            OnTouch(other);
        }
        catch (Exception ex)
        {
            Engine.Report(this, nameof(OnTouch), ex);
        }
    }

    /// <summary>Runs one callback when the class has it; its error ends this callback only.</summary>
    internal void Call(Callbacks callback)
    {
        if (callback == Callbacks.Start)
            IsStarted = true;
        if (!ComponentClass.Of(this).Has(callback))
            return;
        try
        {
            switch (callback)
            {
                case Callbacks.Create:
                    OnCreate();
                    break;
                case Callbacks.Enable:
                    OnEnable();
                    break;
                case Callbacks.Start:
                    OnStart();
                    break;
                case Callbacks.Update:
                    OnUpdate();
                    break;
                case Callbacks.Animate:
                    Animate();
                    break;
                case Callbacks.LateUpdate:
                    OnLateUpdate();
                    break;
                case Callbacks.Simulate:
                    Simulate();
                    break;
                case Callbacks.Disable:
                    OnDisable();
                    break;
                case Callbacks.Destroy:
                    OnDestroy();
                    break;
            }
        }
        catch (Exception ex)
        {
            Engine.Report(this, callback.ToString(), ex);
            if (callback is Callbacks.Create or Callbacks.Enable or Callbacks.Start)
                Owner.Scene?.IsWhole = false;
        }
    }
}
