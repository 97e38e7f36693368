using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Mouse, fingers and keys as they are in this frame. The left mouse button is finger 0 as well, so code written for fingers works.
/// The window, a script or a test reports what happens; it counts from the next frame on. What is pressed and let go within one frame
/// is spread over two, so that no click is lost.
/// </summary>
public sealed class Input
{
    private const int Buttons = 3;

    private readonly Queue<Report> reports = new();
    private readonly List<Touch> touches = [];
    private readonly List<(Key Key, Modifiers With)> struck = [];
    private readonly bool[] keys = new bool[Enum.GetValues<Key>().Length];
    private readonly int[] keyChanges = new int[Enum.GetValues<Key>().Length];
    private readonly bool[] buttons = new bool[Buttons];
    private readonly int[] buttonChanges = new int[Buttons];
    private int frame;

    private enum Kind
    {
        Move,
        Button,
        Finger,
        Key,
        Text,
        Wheel,
        Release,
    }

    /// <summary>Every finger on the screen, those just lifted included, in the order they came.</summary>
    public IReadOnlyList<Touch> Touches => touches;

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector2 MousePosition { get; private set; }

    /// <summary>Notches turned in this frame, positive away from the player.</summary>
    public float Wheel { get; private set; }

    /// <summary>What was typed in this frame.</summary>
    public string TypedText { get; private set; } = "";

    /// <summary>Keys pressed in this frame, repeated ones included, and what was held with them; for text fields.</summary>
    public IReadOnlyList<(Key Key, Modifiers With)> StruckKeys => struck;

    public bool IsHeld(Key key) => keys[(int)key];

    public bool WasPressed(Key key) => keys[(int)key] && keyChanges[(int)key] == frame;

    public bool WasReleased(Key key) => !keys[(int)key] && keyChanges[(int)key] == frame;

    /// <summary>Buttons: 0 left, 1 right, 2 middle.</summary>
    public bool IsButtonHeld(int button) => buttons[button];

    public bool WasButtonPressed(int button) => buttons[button] && buttonChanges[button] == frame;

    public bool WasButtonReleased(int button) => !buttons[button] && buttonChanges[button] == frame;

    public void ReportMouse(Vector2 position) => reports.Enqueue(new Report(Kind.Move, Position: position));

    public void ReportButton(int button, bool isDown)
    {
        if (button is >= 0 and < Buttons)
            reports.Enqueue(new Report(Kind.Button, button, isDown));
    }

    public void ReportFinger(int finger, Vector2 position, bool isDown) =>
        reports.Enqueue(new Report(Kind.Finger, finger, isDown, position));

    /// <summary>A key that is reported down again while it is held repeats.</summary>
    public void ReportKey(Key key, bool isDown, Modifiers with = Modifiers.None) => reports.Enqueue(new Report(Kind.Key, (int)key, isDown, With: with));

    public void ReportText(string text) => reports.Enqueue(new Report(Kind.Text, Text: text));

    public void ReportWheel(float notches) => reports.Enqueue(new Report(Kind.Wheel, Position: new Vector2(0, notches)));

    /// <summary>The window lost the keyboard: whatever is held counts as let go, and fingers as never meant.</summary>
    public void ReportLost() => reports.Enqueue(new Report(Kind.Release));

    internal void BeginFrame()
    {
        frame++;
        Wheel = 0;
        TypedText = "";
        struck.Clear();
        for (int i = touches.Count - 1; i >= 0; i--)
        {
            if (touches[i].IsDown)
                touches[i] = touches[i] with { Phase = TouchPhase.Stationary, Delta = default };
            else
                touches.RemoveAt(i);
        }

        while (reports.TryPeek(out var report) && Apply(report))
            reports.Dequeue();
    }

    /// <summary>False when the report must wait for the next frame, because this one has had a change of the same thing.</summary>
    private bool Apply(in Report report)
    {
        switch (report.Kind)
        {
            case Kind.Move:
                MousePosition = report.Position;
                if (buttons[0])
                    MoveFinger(0, report.Position);
                return true;
            case Kind.Button:
                if (buttons[report.Number] == report.IsDown)
                    return true;
                if (buttonChanges[report.Number] == frame || (report.Number == 0 && !ChangeFinger(0, MousePosition, report.IsDown)))
                    return false;
                buttons[report.Number] = report.IsDown;
                buttonChanges[report.Number] = frame;
                return true;
            case Kind.Finger:
                return ChangeFinger(report.Number, report.Position, report.IsDown);
            case Kind.Key:
                return ChangeKey((Key)report.Number, report.IsDown, report.With);
            case Kind.Text:
                TypedText += report.Text;
                return true;
            case Kind.Wheel:
                Wheel += report.Position.Y;
                return true;
            default:
                Release();
                return true;
        }
    }

    private bool ChangeKey(Key key, bool isDown, Modifiers with)
    {
        int index = (int)key;
        if (keys[index] != isDown)
        {
            if (keyChanges[index] == frame)
                return false;
            keys[index] = isDown;
            keyChanges[index] = frame;
        }

        if (isDown)
            struck.Add((key, with));
        return true;
    }

    private bool ChangeFinger(int finger, Vector2 position, bool isDown)
    {
        int index = touches.FindIndex(x => x.Finger == finger);
        if (index < 0)
        {
            if (isDown)
                touches.Add(new Touch(finger, TouchPhase.Began, position, default));
            return true;
        }

        var touch = touches[index];
        if (isDown && touch.IsDown)
        {
            MoveFinger(finger, position);
            return true;
        }

        if (touch.Phase is TouchPhase.Began or TouchPhase.Ended or TouchPhase.Canceled)
            return false;
        touches[index] = touch with { Phase = TouchPhase.Ended, Position = position, Delta = touch.Delta + position - touch.Position };
        return true;
    }

    private void MoveFinger(int finger, Vector2 position)
    {
        int index = touches.FindIndex(x => x.Finger == finger);
        if (index < 0 || touches[index].Position == position)
            return;
        var touch = touches[index];
        touches[index] = touch with
        {
            // A finger that came in this frame still has to be seen coming.
            Phase = touch.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved,
            Position = position,
            Delta = touch.Delta + position - touch.Position,
        };
    }

    private void Release()
    {
        for (int i = 0; i < touches.Count; i++)
            touches[i] = touches[i] with { Phase = TouchPhase.Canceled };
        for (int i = 0; i < buttons.Length; i++)
        {
            if (buttons[i])
                (buttons[i], buttonChanges[i]) = (false, frame);
        }

        for (int i = 0; i < keys.Length; i++)
        {
            if (keys[i])
                (keys[i], keyChanges[i]) = (false, frame);
        }
    }

    private readonly record struct Report(
        Kind Kind, int Number = 0, bool IsDown = false, Vector2 Position = default, string Text = "", Modifiers With = Modifiers.None);
}
