namespace SceneEngine;

/// <summary>Awaits that go on at one moment of a frame. What they ask for meanwhile waits for the next one.</summary>
internal sealed class ContinuationList
{
    private List<Action> waiting = [];
    private List<Action> running = [];

    public void Add(Action continuation) => waiting.Add(continuation);

    public void Resume()
    {
        (waiting, running) = (running, waiting);
        foreach (var continuation in running)
            Engine.Log.Try(continuation);
        running.Clear();
    }
}
