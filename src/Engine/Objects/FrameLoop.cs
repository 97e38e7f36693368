namespace SceneEngine;

/// <summary>Who gets which callback in a frame.</summary>
internal sealed class FrameLoop
{
    private readonly List<Component> toStart = [];
    private readonly List<Component> updates = [];
    private readonly List<Component> animations = [];
    private readonly List<Component> lateUpdates = [];
    private readonly List<Component> simulations = [];

    public void Add(Component component)
    {
        var type = ComponentClass.Of(component);
        if (!component.IsStarted && (type.EachFrame != 0 || type.Has(Callbacks.Start)))
            List(component, Callbacks.Start, toStart);
        if (type.Has(Callbacks.Update))
            List(component, Callbacks.Update, updates);
        if (type.Has(Callbacks.Animate))
            List(component, Callbacks.Animate, animations);
        if (type.Has(Callbacks.LateUpdate))
            List(component, Callbacks.LateUpdate, lateUpdates);
        if (type.Has(Callbacks.Simulate))
            List(component, Callbacks.Simulate, simulations);
    }

    /// <summary>Starts what is new, and what comes into being meanwhile.</summary>
    public void Start()
    {
        for (int i = 0; i < toStart.Count; i++)
        {
            var component = toStart[i];
            component.ListedFor &= ~Callbacks.Start;
            if (component.TakesPart)
                component.Call(Callbacks.Start);
        }

        toStart.Clear();
    }

    public void Update() => Run(updates, Callbacks.Update);

    public void Animate() => Run(animations, Callbacks.Animate);

    public void LateUpdate() => Run(lateUpdates, Callbacks.LateUpdate);

    public void Simulate() => Run(simulations, Callbacks.Simulate);

    private static void List(Component component, Callbacks callback, List<Component> list)
    {
        if ((component.ListedFor & callback) != 0)
            return;
        component.ListedFor |= callback;
        list.Add(component);
    }

    /// <summary>Calls everyone who takes part and closes the gaps of those who left. What joins meanwhile comes at the end of the list.</summary>
    private static void Run(List<Component> list, Callbacks callback)
    {
        int kept = 0, at = 0;
        for (; at < list.Count; at++)
        {
            var component = list[at];
            if (!component.TakesPart)
            {
                component.ListedFor &= ~callback;
                continue;
            }

            if (kept != at)
                list[kept] = component;
            kept++;
            if (component.IsStarted)
                component.Call(callback);
        }

        list.RemoveRange(kept, at - kept);
    }
}
