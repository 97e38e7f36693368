/*
 * Ties a control for choosing elements to the catch. OnStart subscribes to CatchManager and
 * CatchTargetingPlane, and the handlers turn their events into UpdateView and Show, which
 * subclasses supply. A subclass that overrides OnStart or OnDestroy has to call the base, or the
 * events are not attached or stay attached.
 */
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>Where the player chooses his element: it knows which one he has, and which one the creature's weak point wants.</summary>
public abstract class CatchMagicControl : Component
{
    protected MagicElementsType RequiredTarget { get; private set; }

    protected override void OnStart()
    {
        CatchManager.S.OnMagicTypeChanged += S_OnMagicTypeChanged;
        CatchManager.S.OnIsShootingChanged += S_OnIsShootingChanged;
        CatchTargetingPlane.S.OnTargetChanged += S_OnTargetChanged;
    }

    protected override void OnDestroy()
    {
        // The two singletons are tested separately, as either may be gone by now.
        if (CatchTargetingPlane.S is { } plane)
            plane.OnTargetChanged -= S_OnTargetChanged;
        if (CatchManager.S is not { } catching)
            return;
        catching.OnMagicTypeChanged -= S_OnMagicTypeChanged;
        catching.OnIsShootingChanged -= S_OnIsShootingChanged;
    }

    protected abstract void UpdateView();

    /// <summary>The player has another element now.</summary>
    protected abstract void Show(MagicElementsType element);

    private void S_OnTargetChanged(MagicElementsType element)
    {
        RequiredTarget = element;
        UpdateView();
    }

    private void S_OnIsShootingChanged(bool isShooting) => UpdateView();

    private void S_OnMagicTypeChanged(MagicElementsType element)
    {
        // An inactive control neither vibrates nor calls Show, whereas the other two events redraw
        // it regardless.
        if (!IsActive)
            return;
        SoundManager.S?.Vibrate();
        Show(element);
    }
}
