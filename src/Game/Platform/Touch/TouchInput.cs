using LibCore.Running;

namespace OrvikClient.Platform;

/// <summary>
/// Fingers, asked as one asks a mouse. Below 50000 an index stands for any finger; above, it is a finger's code as <see cref="PressFingerIndexId"/>
/// gives it.
/// </summary>
public static class TouchInput
{
    private const int FirstFingerCode = 100_000;
    private const int AnyFingerBelow = 50_000;

    private static readonly PerGame<State> Own = new(() => new State());

    /// <summary>The finger that was last found held.</summary>
    public static int PressFingerIndexId => Own.Value.Finger;

    /// <summary>Where the last question that was answered with yes found its finger, in pixels.</summary>
    public static Vector3 mousePosition => Own.Value.Position;

    private static IReadOnlyList<Touch> Touches => Engine.Current.Input.Touches;

    public static bool GetMouseButtonDown(int index) => Find(x => x.Phase == TouchPhase.Began) is { } touch && Note(touch);

    /// <summary>A finger that rests does not count.</summary>
    public static bool GetMouseButton(int index)
    {
        if (index >= AnyFingerBelow)
            return GetTouchByIndex(index) is { Phase: TouchPhase.Moved } tracked && Note(tracked);
        if (Find(x => x.Phase is TouchPhase.Began or TouchPhase.Moved) is not { } touch)
            return false;
        Own.Value.Finger = CodeOf(touch);
        return Note(touch);
    }

    /// <summary>A tracked finger that is gone counts as let go.</summary>
    public static bool GetMouseButtonUp(int index)
    {
        if (index < AnyFingerBelow)
            return Find(x => x.Phase == TouchPhase.Ended) is { } lifted && Note(lifted);
        if (GetTouchByIndex(index) is { } touch)
            return touch.Phase == TouchPhase.Ended && Note(touch);
        Own.Value.Position = new Vector3(Engine.Current.Input.MousePosition, 0);
        return true;
    }

    public static Touch? GetTouchByIndex(int index) => Find(x => CodeOf(x) == index);

    private static int CodeOf(Touch touch) => FirstFingerCode + touch.Finger;

    private static Touch? Find(Func<Touch, bool> condition)
    {
        foreach (var touch in Touches)
        {
            if (condition(touch))
                return touch;
        }

        return null;
    }

    private static bool Note(Touch touch)
    {
        Own.Value.Position = new Vector3(touch.Position, 0);
        return true;
    }

    private sealed class State
    {
        public int Finger { get; set; }

        public Vector3 Position { get; set; }
    }
}
