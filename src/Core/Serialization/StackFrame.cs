namespace LibCore.Serialization;

/// <summary>One name on a path, for as long as it isn't disposed; without a path it does nothing.</summary>
public readonly struct StackFrame : IDisposable
{
    private readonly DebugStack? path;

    public StackFrame(DebugStack? path, string name)
    {
        this.path = path;
        path?.Stack.Push(name);
    }

    public void Dispose() => path?.Stack.Pop();
}
