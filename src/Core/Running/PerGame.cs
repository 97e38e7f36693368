namespace LibCore.Running;

/// <summary>A static that every running game has for itself: many games run side by side, and the next one on a thread starts afresh.</summary>
public sealed class PerGame<T>(Func<T> create) : IDisposable
{
    private readonly ThreadLocal<(MainThread? Game, T Value)> slot = new();

    public T Value
    {
        get
        {
            var (game, value) = slot.Value;
            if (game != MainThread.Current)
                Value = value = create();
            return value;
        }
        set => slot.Value = (MainThread.Current, value);
    }

    public void Dispose() => slot.Dispose();
}
