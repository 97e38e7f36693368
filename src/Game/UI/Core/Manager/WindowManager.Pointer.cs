using OrvikClient.Platform;

namespace OrvikClient.UI.Core;

/// <summary>Where the player touches.</summary>
public sealed partial class WindowManager
{
    public enum PointerOverUIResult
    {
        OnUI = 0,
        PassUI = 1,

        /// <summary>Over the interface, but over nothing that is marked to count.</summary>
        OnFilteredUI = 2,
    }

    /// <summary>The screen is being touched, with either button.</summary>
    public static bool IsUserAnytherePressed()
    {
        var input = Engine.Input;
        return input.WasButtonPressed(0) || input.IsButtonHeld(0) || input.IsButtonHeld(1);
    }

    /// <summary>A button was let go in this frame.</summary>
    public static bool IsUserAnytherePressedUp()
    {
        var input = Engine.Input;
        return input.WasButtonReleased(0) || input.WasButtonReleased(1);
    }

    /// <summary>A finger was lifted in this frame.</summary>
    public static bool IsUserAnythereClicked() => Engine.Input.Touches.Any(x => x.Phase == TouchPhase.Ended);

    /// <summary>Whether a pointer is over the interface; a finger counts in the frame in which it touches the screen.</summary>
    /// <param name="hitOnlyFilter">Only what carries a <see cref="UIClickFilter"/> is meant.</param>
    /// <param name="pointerId">The finger; any when there is none.</param>
    public static PointerOverUIResult IsPointerOverUIObject(bool hitOnlyFilter = false, int? pointerId = null)
    {
        var result = FindOver(Engine.Input.MousePosition, hitOnlyFilter);
        if (result != PointerOverUIResult.PassUI)
            return result;
        foreach (var touch in Engine.Input.Touches)
        {
            if (touch.Phase == TouchPhase.Began && (pointerId == null || pointerId == touch.Finger)
                && FindOver(touch.Position, hitOnlyFilter) is not PointerOverUIResult.PassUI and var over)
                return over;
        }

        return PointerOverUIResult.PassUI;
    }

    private static PointerOverUIResult FindOver(Vector2 pixel, bool hitOnlyFilter)
    {
        var ui = Engine.Interface;
        if (ui.FindHit(pixel) == null)
            return PointerOverUIResult.PassUI;
        return !hitOnlyFilter || ui.FindHit(pixel, x => x.GetComponent<UIClickFilter>() != null) != null
            ? PointerOverUIResult.OnUI
            : PointerOverUIResult.OnFilteredUI;
    }
}
