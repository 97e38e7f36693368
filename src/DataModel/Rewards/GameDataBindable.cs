using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A static record that needs the other tables before it is complete.</summary>
public abstract class GameDataBindable : Record
{
    private const int ExpectedRecords = 128;

    // Games that run side by side load their data on threads of their own.
    [ThreadStatic] private static List<GameDataBindable>? unresolved;

    /// <summary>Completes every record that was read since the last call, and forgets them even when one of them fails.</summary>
    public static void ResolveAll(IGameData data)
    {
        foreach (var item in Take())
            item.Resolve(data);
    }

    /// <summary>The records that this thread has read since the last call; whoever takes them completes them.</summary>
    public static IReadOnlyList<GameDataBindable> Take()
    {
        var taken = unresolved ?? [];
        Reset();
        return taken;
    }

    public static void Reset() => unresolved = null;

    public abstract void Resolve(IGameData data);

    protected void ResolveLater() => (unresolved ??= new(ExpectedRecords)).Add(this);
}
