namespace OrvikClient.UI.Core;

/// <summary>How a window is shown, and what becomes of those around it.</summary>
[Flags]
public enum WindowStyle
{
    Default = 0,

    /// <summary>Touches beside the window's own controls reach what lies below.</summary>
    TransparentInput = 1,

    /// <summary>Stays when all windows are closed.</summary>
    IgnorePopAllWindows = 2,

    /// <summary>May be open more than once.</summary>
    MultipleInstances = 4,

    /// <summary>Has a blurred picture of what lies behind it.</summary>
    BluredBackground = 8,

    /// <summary>Is laid out off the screen and seen a frame later.</summary>
    ShowWithFrameDelay = 16,

    /// <summary>The windows below stay to be seen.</summary>
    TransparentView = 32,
}
