namespace OrvikClient.Helpers;

/// <summary>
/// A manager that is reached from everywhere through <see cref="S"/>. The newest instance takes the place; nobody stops a second one
/// from being made, apart from <see cref="SingletonCreator"/>.
/// </summary>
/// <typeparam name="T">The manager's own class.</typeparam>
public abstract class Singleton<T> : Component, ISingleton
    where T : Singleton<T>
{
    [ThreadStatic] private static T? instance;
    [ThreadStatic] private static List<Action<T>>? waiting;

    /// <summary>
    /// The living instance. There may be none, before its scene is there or after: where that can happen, ask <c>S.IsAlive()</c> or <c>S?.</c>
    /// </summary>
    public static T S => instance.OrNone()!;

    Component? ISingleton.Current => S;

    /// <summary>Calls back with the instance: at once when there is one, else when the next one is created.</summary>
    public static void OnCreated(Action<T>? callback)
    {
        if (callback == null)
            return;
        if (S.IsAlive())
            callback(S);
        else
            (waiting ??= []).Add(callback);
    }

    /// <summary>Called first by those who override it: afterwards <see cref="S"/> is set.</summary>
    protected override void OnCreate()
    {
        instance = this.As<T>();
        var callbacks = waiting;
        waiting = null;
        foreach (var callback in callbacks ?? [])
            DebugEx.DefaultLog.Try(() => callback(instance!));
    }

    protected override void OnDestroy()
    {
        if (instance == this)
            instance = null;
    }
}
