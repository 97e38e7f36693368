using System.Numerics;
using System.Text;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Window;

/// <summary>Tells the game what the mouse and the keyboard do.</summary>
internal sealed class Controls(Input input)
{
    private static readonly (KeyboardKey From, Key To)[] Keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter), (KeyboardKey.Space, Key.Space),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete), (KeyboardKey.Home, Key.Home),
        (KeyboardKey.End, Key.End), (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up),
        (KeyboardKey.Down, Key.Down), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift), (KeyboardKey.LeftControl, Key.LeftControl),
        .. Enumerable.Range(0, 10).Select(i => (KeyboardKey.Zero + i, Key.D0 + i)),
        .. Enumerable.Range(0, 26).Select(i => (KeyboardKey.A + i, Key.A + i)),
        .. Enumerable.Range(0, 12).Select(i => (KeyboardKey.F1 + i, Key.F1 + i)),
    ];

    private static readonly MouseButton[] Buttons = [MouseButton.Left, MouseButton.Right, MouseButton.Middle];

    private Vector2 lastPosition = new(float.NaN);

    public void Report()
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
        foreach (var (from, to) in Keys)
        {
            if (Raylib.IsKeyPressed(from) || Raylib.IsKeyPressedRepeat(from))
                input.ReportKey(to, true);
            if (Raylib.IsKeyReleased(from))
                input.ReportKey(to, false);
        }

        while (Raylib.GetCharPressed() is > 0 and var letter)
        {
            if (Rune.TryCreate(letter, out var rune))
                input.ReportText(rune.ToString());
        }
    }
}
