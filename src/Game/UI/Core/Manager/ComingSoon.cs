using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>
/// What leads to a window that has no template yet. A control that does nothing else is hidden; one that also shows something stays and
/// tells the player to come back. Both end by themselves when the template is there.
/// </summary>
public static class ComingSoon
{
    public static bool IsBuilt<T>()
        where T : BaseWindow => WindowManager.S?.HasTemplate<T>() == true;

    /// <summary>Shows a control that does nothing but open a window.</summary>
    public static void Offer<T>(SceneObject control, bool isWanted)
        where T : BaseWindow => control.SetActive(isWanted && IsBuilt<T>());

    /// <summary>Opens a window, unless it is open, for a control that is there in any case.</summary>
    /// <param name="pressed">What the player has pressed for it.</param>
    /// <param name="args">For a new one.</param>
    /// <returns>None when there is no such window yet, and the player knows.</returns>
    public static T? Open<T>(RectNode? pressed, BaseWindowArgs? args = null)
        where T : BaseWindow
    {
        if (IsBuilt<T>())
            return WindowManager.S.PushWindowOnce<T>(args);
        Tell(pressed);
        return null;
    }

    public static void Tell(RectNode? pressed) =>
        WindowManager.S?.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(pressed, LocKeys.ui_comingSoonTitle, LocKeys.ui_comingSoon);
}
