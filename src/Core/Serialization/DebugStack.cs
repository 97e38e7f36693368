namespace LibCore.Serialization;

/// <summary>The names of the members that lead to what is being written or read, for the message of a failure.</summary>
public sealed class DebugStack
{
    public Stack<string> Stack { get; } = new();

    public override string ToString() => $"[{string.Join('/', Stack.Reverse())}]";
}
