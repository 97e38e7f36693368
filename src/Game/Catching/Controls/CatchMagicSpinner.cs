/*
 * Shows the chosen element as the front of a wheel and lets the wheel's buttons shoot. A choice
 * goes to CatchManager.MagicType, and its change event comes back through Show. That turns the
 * wheel or, in the rotating mode while a button is held or a turn is running, queues the element;
 * OnUpdate takes one entry at a time once the wheel is free. So currentView can trail the
 * manager's element, as it changes only when a turn ends or the wheel is set without animation.
 */
using OrvikClient.App;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>A wheel of elements that brings the chosen one to the front, one turn after the other. Its buttons also shoot while they are held.</summary>
public sealed class CatchMagicSpinner : CatchMagicControl
{
    /// <summary>
    /// Degrees of one step. The angles of neighbouring buttons have to differ by this much, because
    /// a turn ends at the old angle plus or minus Turn and does not look up the new button's angle.
    /// </summary>
    private const float Turn = 120;

    private readonly float scale_16_9 = 0.8f;
    private readonly float scale_20_9 = 1;
    private readonly float switchTimeSec = 0.5f;
    private readonly SceneObject pRoot;
    private readonly Node pScaleRoot;
    private readonly Node pRotRoot;
    private readonly AudioClip? switchSound;

    /// <summary>Which way the wheel has to turn for the element that is wanted.</summary>
    private readonly Node pArrow;
    private readonly float leftArrowScaleX = -1;
    private readonly float rightArrowScaleX = 1;

    /// <summary>Changes that are still to be shown.</summary>
    [NotCopied]
    private readonly Queue<MagicElementsType> tasks = new(8);

    [NotCopied]
    private MagicSpinnerButton[] buttons = [];

    private bool isAnimating;
    private bool isButtonPressed;
    private MagicElementsType currentView = MagicElementsType.Air;
    private ClientSettings.CatchMode controlMode;

    public bool IsArrowVisible => pArrow.Owner.ActiveSelf;

    public Node RotCenter => pRotRoot;

    /// <summary>The element in front.</summary>
    public MagicElementsType CurrentView => currentView;

    private static CatchManager Catching => CatchManager.S;

    public void UpdateControlMode(ClientSettings.CatchMode m)
    {
        controlMode = m;
        // Waiting turns can go, since in the rotating mode the wheel is set below to the element
        // chosen now.
        tasks.Clear();
        pArrow.Owner.SetActive(false);
        pRoot.SetActive(m == ClientSettings.CatchMode.RotatingControls && Catching.ComplexControlsEnabled);
        if (m == ClientSettings.CatchMode.RotatingControls)
            UpdateCurrentItem(Catching.MagicType, animated: false);
    }

    public void OnActionBegin(MagicElementsType magic)
    {
        // A press during a turn is ignored, but its release still reaches OnActionEnd, which
        // cancels the shooting without a check.
        if (isAnimating)
            return;
        // Set before the element, so that a change reaching Show during the press is queued and
        // the wheel does not turn under the finger.
        isButtonPressed = true;
        Catching.MagicType = magic;
        Catching.BeginShooting(onButton: true);
        UpdateView();
    }

    public void OnActionEnd()
    {
        isButtonPressed = false;
        Catching.CancelShooting();
        UpdateView();
    }

    public void SwitchToPrev() => Switch(-1);

    public void SwitchToNext() => Switch(1);

    protected override void OnCreate() => buttons = [.. Owner.GetComponentsInChildren<MagicSpinnerButton>(includeInactive: true)];

    protected override void OnStart()
    {
        pScaleRoot.SetLocalScale(float.Lerp(scale_16_9, scale_20_9, GfxUtils.AspectRatioK_169_209()));
        base.OnStart();
        pArrow.Owner.SetActive(false);
    }

    protected override void OnEnable()
    {
        // The flags are cleared together with the turn. If isAnimating stayed set, OnUpdate would
        // take nothing from the queue and presses would be ignored.
        Tween.Kill(pRotRoot);
        isAnimating = isButtonPressed = false;
    }

    protected override void OnUpdate()
    {
        if (controlMode == ClientSettings.CatchMode.RotatingControls && !isButtonPressed && !isAnimating && tasks.TryDequeue(out var next))
            UpdateCurrentItem(next, animated: true);
    }

    private void Switch(int direction)
    {
        // The step starts from the manager's element, not from the one in front. In the rotating
        // mode one step made during a turn is queued, and further ones are ignored until it has
        // been taken out.
        if (tasks.Count == 0)
            Catching.MagicType = Catching.MagicType.GetMagic(direction);
    }

    protected override void Show(MagicElementsType element)
    {
        // A queue that is not empty counts too, so that a new change cannot overtake older ones.
        if (controlMode == ClientSettings.CatchMode.RotatingControls && (isButtonPressed || isAnimating || tasks.Count > 0))
            tasks.Enqueue(element);
        else
            UpdateCurrentItem(element, animated: true);
    }

    protected override void UpdateView()
    {
        if (!Catching.ComplexControlsEnabled)
            return;
        foreach (var button in buttons)
        {
            button.SetPressed(!isAnimating && Catching.IsShooting && button.magicType == Catching.MagicType);
            button.SetRequired(!isAnimating && button.magicType == RequiredTarget);
        }

        // During a turn currentView still names the old element, so a direction worked out from it
        // would mislead; the arrow waits until the wheel rests.
        int direction = isAnimating || controlMode != ClientSettings.CatchMode.RotatingControls ? 0 : GetRotDir(RequiredTarget);
        pArrow.Owner.SetActive(direction != 0);
        if (direction != 0)
            pArrow.LocalScale = pArrow.LocalScale with { X = direction > 0 ? leftArrowScaleX : rightArrowScaleX };
    }

    /// <summary>
    /// Steps of 120 degrees leave room for three elements, so one that is neither in front nor next
    /// must be one step back, hence -1.
    /// </summary>
    private int GetRotDir(MagicElementsType t) =>
        t == MagicElementsType.None || t == currentView ? 0 : t == currentView.GetMagic(1) ? 1 : -1;

    private void UpdateCurrentItem(MagicElementsType t, bool animated)
    {
        // First throws when no button has the element, so each element that can be chosen needs
        // its button on the wheel.
        var button = buttons.First(x => x.magicType == t);
        if (animated && t != currentView)
        {
            Rotate(t, GetRotDir(t));
            return;
        }

        TurnTo(button.angle);
        currentView = t;
        UpdateView();
    }

    private void Rotate(MagicElementsType t, int direction)
    {
        isAnimating = true;

        // Where the player has plain buttons, the wheel turns unseen and they sound themselves.
        if (Catching.ComplexControlsEnabled)
            SoundManager.S?.PlaySoundFX(SoundManager.SoundSource.UI, switchSound);
        UpdateView();
        // The start is the resting angle of the element in front. From 120 with direction -1, a
        // share of 0.5 gives 60 and a share of 1 gives 0.
        float from = buttons.First(x => x.magicType == currentView).angle;
        Tween.Run(pRotRoot, switchTimeSec, share => TurnTo(from + (direction * Turn * share))).Eased(Ease.OutBounce).Then(() =>
        {
            // Both fields have to be set before the redraw, which hides the marks while
            // isAnimating is set and takes the arrow's direction from currentView.
            isAnimating = false;
            currentView = t;
            UpdateView();
        });
    }

    /// <summary>The buttons ride on the wheel, but stay upright.</summary>
    private void TurnTo(float angle)
    {
        pRotRoot.LocalEuler = new Vector3(0, 0, angle);
        foreach (var button in buttons)
            button.Node.Position = button.refPoint.Position;
    }
}
