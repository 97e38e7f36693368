using LibCore.Running;

namespace SceneEngine;

/// <summary>
/// One running game's engine. It needs no window: whoever drives it calls <see cref="Step"/> once a frame, a test as well as the program.
/// <para>
/// A frame, in order: input; <c>OnStart</c> of what is new; every <c>OnUpdate</c>; routines and awaits; tweens; clips; every <c>OnLateUpdate</c>;
/// particles and trails; layout; drawing; what waits for the end of the frame; the callbacks of what was destroyed.
/// </para>
/// </summary>
public sealed class Engine : IDisposable
{
    [ThreadStatic] private static Engine? current;

    private readonly List<SceneEntity> dead = [];
    private readonly Engine? previous;
    private readonly Action point;
    private readonly Action layout;

    /// <summary>Makes the engine of the game that runs on this thread; there is a <see cref="MainThread"/> already.</summary>
    public Engine(Resources resources, Preferences preferences)
    {
        previous = current;
        current = this;
        Resources = resources;
        Preferences = preferences;
        Frame = new FrameTime(MainThread.Current.Time);
        Luck = MainThread.Current.Luck.NewRandom();
        Routines = new RoutineRunner(Frame);
        Tweens = new TweenRunner(Frame);
        Scenes = new SceneManager(this);
        Interface = new Interface(this);
        point = () => Interface.Pointer.Update(Input);
        layout = Interface.Layout;
    }

    /// <summary>Everything stands where it should be seen: the window draws. Without a window nobody listens.</summary>
    public event Action? Draw;

    /// <summary>The engine of the game that runs on this thread.</summary>
    public static Engine Current => current ?? throw new InvalidOperationException("No engine runs on this thread");

    public FrameTime Frame { get; }

    public SceneManager Scenes { get; }

    public Resources Resources { get; }

    public Preferences Preferences { get; }

    /// <summary>The program around the game.</summary>
    public IHost Host { get; init; } = new NoHost();

    /// <summary>Where the player's files are; empty for the folder the program runs in.</summary>
    public string DataFolder { get; init; } = "";

    public Input Input { get; } = new();

    public Screen Screen { get; } = new();

    /// <summary>What there is to draw in the 3D world.</summary>
    public Stage Stage { get; } = new();

    public Interface Interface { get; }

    public Physics Physics { get; } = new();

    public Audio Audio { get; } = new();

    /// <summary>The luck of the scenes, for effects and idle movements. Rules draw their own.</summary>
    public Random Luck { get; }

    internal static LogCat Log => DebugEx.DefaultLog;

    internal FrameLoop Loop { get; } = new();

    internal RoutineRunner Routines { get; }

    internal TweenRunner Tweens { get; }

    /// <summary>Finds out beside the game what it needs to know of all component classes.</summary>
    public static void PrepareComponents() => _ = MainThread.Current.RunAside(ComponentClasses.Prepare);

    /// <summary>Plays one frame that lasts the given seconds.</summary>
    public void Step(float seconds)
    {
        Frame.Begin(seconds);
        Input.BeginFrame();
        Log.Try(point);
        Loop.Start();
        Loop.Update();
        Routines.Resume(isDrawn: false);
        Frame.ResumeNext();
        MainThread.Current.Pump();
        Tweens.Update();
        Loop.Animate();
        Loop.LateUpdate();
        Loop.Simulate();
        Audio.Advance(Frame.UnscaledDelta);
        Log.Try(layout);
        if (Draw != null)
            Log.Try(Draw);
        Stage.EndFrame();
        Routines.Resume(isDrawn: true);
        Frame.ResumeEnd();
        BuryDead();
        Preferences.SaveChanges();
    }

    /// <summary>Tells every component that the window got or lost the keyboard.</summary>
    public void SetFocus(bool focused) => Notify(x => x.OnFocus(focused), nameof(Component.OnFocus));

    /// <summary>Tells every component that the window was hidden or came back.</summary>
    public void SetPaused(bool paused) => Notify(x => x.OnPause(paused), nameof(Component.OnPause));

    /// <summary>Ends the game: the quit callbacks, then every object is destroyed with its callbacks.</summary>
    public void Dispose()
    {
        if (current != this)
            return;
        Notify(x => x.OnQuit(), nameof(Component.OnQuit));

        // Whoever waits for something that ends here would go on in a game that is half gone.
        MainThread.Current.RunWithoutWaking(() =>
        {
            Scenes.Unload(withSurvivors: true);
            BuryDead();
        });
        Preferences.SaveNow();
        Interface.Dispose();
        current = previous;
    }

    /// <summary>Logs what went wrong in a component; the frame goes on.</summary>
    internal static void Report(Component component, string callback, Exception error) =>
        Log.LogError($"{component}: {callback} failed: {error}");

    internal void BuryLater(SceneEntity entity) => dead.Add(entity);

    private void BuryDead()
    {
        // The last callbacks may destroy more.
        for (int i = 0; i < dead.Count; i++)
        {
            if (dead[i] is SceneObject sceneObject)
            {
                sceneObject.Bury();
            }
            else if (dead[i] is Component component)
            {
                component.Bury();
                component.Owner.Remove(component);
            }
        }

        dead.Clear();
    }

    private void Notify(Action<Component> notice, string name)
    {
        foreach (var component in Scenes.FindAll<Component>())
        {
            try
            {
                notice(component);
            }
            catch (Exception ex)
            {
                Report(component, name, ex);
            }
        }
    }
}
