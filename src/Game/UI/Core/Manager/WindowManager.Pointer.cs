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
}
