using System.Numerics;
using System.Text;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>Tells the game what the mouse and the keyboard do. No click and no key is lost, however short it is and however long a frame.</summary>
internal sealed class Controls(Input input) : IDisposable
{
    private static readonly Dictionary<KeyboardKey, Key> Keys = new(
    [
        new(KeyboardKey.Escape, Key.Escape), new(KeyboardKey.Enter, Key.Enter), new(KeyboardKey.KpEnter, Key.Enter), new(KeyboardKey.Space, Key.Space),
        new(KeyboardKey.Tab, Key.Tab), new(KeyboardKey.Backspace, Key.Backspace), new(KeyboardKey.Delete, Key.Delete), new(KeyboardKey.Home, Key.Home),
        new(KeyboardKey.End, Key.End), new(KeyboardKey.Left, Key.Left), new(KeyboardKey.Right, Key.Right), new(KeyboardKey.Up, Key.Up),
        new(KeyboardKey.Down, Key.Down), new(KeyboardKey.PageUp, Key.PageUp), new(KeyboardKey.PageDown, Key.PageDown),
        new(KeyboardKey.LeftShift, Key.Shift), new(KeyboardKey.RightShift, Key.Shift), new(KeyboardKey.LeftControl, Key.LeftControl),
        .. Enumerable.Range(0, 10).Select(i => KeyValuePair.Create(KeyboardKey.Zero + i, Key.D0 + i)),
        .. Enumerable.Range(0, 26).Select(i => KeyValuePair.Create(KeyboardKey.A + i, Key.A + i)),
        .. Enumerable.Range(0, 12).Select(i => KeyValuePair.Create(KeyboardKey.F1 + i, Key.F1 + i)),
    ]);

    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private static readonly (KeyboardKey Key, Modifiers Modifier)[] ModifierKeys =
    [
        (KeyboardKey.LeftShift, Modifiers.Shift), (KeyboardKey.RightShift, Modifiers.Shift),
        (OperatingSystem.IsMacOS() ? KeyboardKey.LeftSuper : KeyboardKey.LeftControl, Modifiers.Command),
        (OperatingSystem.IsMacOS() ? KeyboardKey.RightSuper : KeyboardKey.RightControl, Modifiers.Command),
    ];

    /// <summary>What each letter's key has written. The window's library names keys by their place, where French keyboards have a Q for an A.</summary>
    private readonly Dictionary<Key, Key> written = [];

    private readonly List<Key> struck = [];
    private readonly ClickWatch watch = new();
    private Vector2 lastPosition = new(float.NaN);

    /// <summary>A key was pressed in the last frame.</summary>
    private bool wasStruck;

    /// <summary>Presses that were counted but not yet told.</summary>
    private int untold;

    public void Report()
    {
        ReportMouse();
        ReportKeys();
        string typed = ReportText();

        // An input method may hand over a letter a frame late, together with the next key.
        (bool isSure, wasStruck) = (!wasStruck, struck.Count > 0);
        if (isSure && struck is [>= Key.A and <= Key.Z and var place] && typed is [var letter] && char.IsAsciiLetter(letter))
            written[place] = Key.A + (char.ToLowerInvariant(letter) - 'a');
    }

    public void Dispose() => watch.Dispose();

    private void ReportKeys()
    {
        struck.Clear();
        var held = Modifiers.None;
        foreach (var (key, modifier) in ModifierKeys)
        {
            // Also when it was let go since the last frame.
            if (Raylib.IsKeyDown(key) || Raylib.IsKeyReleased(key))
                held |= modifier;
        }

        while (Raylib.GetKeyPressed() is > 0 and var number)
        {
            var from = (KeyboardKey)number;
            held |= Array.Find(ModifierKeys, x => x.Key == from).Modifier;
            if (!Keys.TryGetValue(from, out var key))
                continue;
            struck.Add(key);
            Press(key, held);
            if (!Raylib.IsKeyDown(from))
                Release(key);
        }

        foreach (var (from, to) in Keys)
        {
            if (Raylib.IsKeyPressedRepeat(from))
                Press(to, held);
            if (Raylib.IsKeyReleased(from))
                Release(to);
        }
    }

    private void Press(Key key, Modifiers held) =>
        input.ReportKey(held.HasFlag(Modifiers.Command) ? written.GetValueOrDefault(key, key) : key, true, held);

    private void Release(Key key)
    {
        input.ReportKey(key, false);
        input.ReportKey(written.GetValueOrDefault(key, key), false);
    }

    private string ReportText()
    {
        string typed = "";
        while (Raylib.GetCharPressed() is > 0 and var letter)
        {
            if (Rune.TryCreate(letter, out var rune))
                typed += rune;
        }

        if (typed.Length > 0)
            input.ReportText(typed);
        return typed;
    }

    private void ReportMouse()
    {
        // The mouse counts in the window's units, which need not be pixels.
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var place = Raylib.GetMousePosition() / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()) * size;
        if (place != lastPosition)
            input.ReportMouse(new Vector2(place.X, size.Y - place.Y));
        lastPosition = place;
        for (int i = 0; i < Buttons.Length; i++)
        {
            if (Raylib.IsMouseButtonPressed(Buttons[i]))
                input.ReportButton(i, true);
            if (Raylib.IsMouseButtonReleased(Buttons[i]))
                input.ReportButton(i, false);
        }

        if (Raylib.GetMouseWheelMove() is not 0 and var notches)
            input.ReportWheel(notches);
        ReportLostClick();
    }

    /// <summary>What was counted before the last frame must have been told by now; else it was over too soon.</summary>
    private void ReportLostClick()
    {
        if (Raylib.IsMouseButtonPressed(MouseButton.Left))
            untold--;
        if (untold > 0 && Raylib.IsCursorOnScreen())
        {
            input.ReportButton(0, true);
            input.ReportButton(0, false);
        }

        // One that was told before it was counted is no debt.
        untold = watch.Take() + Math.Min(untold, 0);
    }
}
