using System.Reflection;

namespace LibCore;

/// <summary>Calls every handler of a callback and gathers what they answer.</summary>
public static class DelegateExtensions
{
    /// <summary>True when at least one handler says so; all are asked.</summary>
    public static bool InvokeBool(this Delegate? call, params object?[] args)
    {
        bool result = false;
        foreach (var handler in call?.GetInvocationList() ?? [])
            result |= (bool)Invoke(handler, args)!;
        return result;
    }

    /// <summary>Starts all handlers, then waits for all of them.</summary>
    public static async Task InvokeAsync(this Delegate? call, params object?[] args) =>
        await Task.WhenAll((call?.GetInvocationList()).SelectToArray(x => (Task)Invoke(x, args)!));

    private static object? Invoke(Delegate handler, object?[] args) =>
        handler.Method.Invoke(handler.Target, BindingFlags.DoNotWrapExceptions, null, args, null);
}
