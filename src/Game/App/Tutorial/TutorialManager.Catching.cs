using System.Collections;
using OrvikClient.Catching;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using static OrvikClient.Catching.CatchManager;

namespace OrvikClient.App;

/// <content>What the player learns in his first two catches: to aim by dragging, to stay on the creature, and to look for its weak points.</content>
public sealed partial class TutorialManager
{
    /// <summary>How long the words about the creature's arrival are read.</summary>
    private const float ArrivalSeconds = 1.6f;

    private readonly LocKey JcatchFirstMessage = new("Tutorial/JcatchFirstMessage");
    private readonly LocKey JcatchSecondMessage = new("Tutorial/JcatchSecondMessage");
    private readonly LocKey JcatchTargetMessage = new("Tutorial/JcatchTargetMessage");
    private readonly LocKey JcatchIdleMessage = new("Tutorial/JcatchIdleMessage");

    /// <summary>Seconds of one drag until the player has understood it.</summary>
    private readonly float dragTimeSec = 3;

    /// <summary>Seconds without a touch until he is encouraged.</summary>
    private readonly float catchIdleTimeSec = 5;

    private bool mouseDragCompleted;

    /// <summary>The second catch teaches to take the right magic. An arrow leads the player to it, and all words wait for that.</summary>
    public static bool NeedsOtherMagic => TutorialActive && Catching is { ComplexControlsEnabled: true, MagicType: not MagicElementsType.Fire };

    private static CatchManager? Catching => CatchManager.S;

    private static bool IsOver => Catching == null;

    private IEnumerator GuideCatch(bool isFirst)
    {
        Log.Log("Joystick catching");
        EnableShooting(false);
        if (isFirst)
            yield return LearnToAim();
        Log.Log("Wait for catching will be finished");
        yield return Encourage(isFirst);
    }

    private IEnumerator LearnToAim()
    {
        // One message at a time: the creature's arrival is announced first.
        yield return Wait.Until(static () => IsOver || Catching!.CurrentStep == StepType.Catch);
        yield return Wait.Seconds(ArrivalSeconds);
        if (CatchWindow.S?.JoystickPlane is { } sensor)
        {
            sensor.OnDragging += NoteDrag;
            sensor.SetTutorialHandVisible(true);
            Say(JcatchFirstMessage);
            yield return Wait.Until(() => mouseDragCompleted || IsOver);
            if (IsOver)
                yield break;
            sensor.OnDragging -= NoteDrag;
            sensor.SetTutorialHandVisible(false);
        }

        AnalyticsController.TrackEvent(MetricaKeys.tut1stCreatureJoystick);
        Overlay.CloseMessage();
        yield return Wait.Seconds(0.5f);
        Catching?.ShowTutorialMarker(true);
        Say(JcatchSecondMessage);
        EnableShooting(true);
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => Catching is not { IsShooting: false });
        yield return Wait.Seconds(0.5f);
        if (IsOver)
            yield break;
        AnalyticsController.TrackEvent(MetricaKeys.tut1stCreatureFired);
        Catching!.ShowTutorialMarker(false);
        Overlay.CloseMessage();
    }

    /// <summary>A player who does nothing for a while is told again what to do.</summary>
    private IEnumerator Encourage(bool isFirst)
    {
        float? idleTimer = catchIdleTimeSec;
        bool isTargetExplained = isFirst, isExplaining = false, isIdleTracked = false;
        while (!IsOver)
        {
            bool isCatching = Catching!.CurrentStep == StepType.Catch;
            bool hasTarget = !NeedsOtherMagic && CatchTargetingPlane.S is { HasTarget: true };
            if (isExplaining && hasTarget)
            {
                // The words stay as long as the spot that they are about, whatever the player does meanwhile.
                EnableShooting(true);
            }
            else if (WindowManager.IsUserAnytherePressed() || Catching.IsShooting)
            {
                idleTimer = catchIdleTimeSec;
                Overlay.CloseMessage();
                EnableShooting(true);
            }
            else if (!Overlay.IsMessageVisible && isCatching && !NeedsOtherMagic)
            {
                idleTimer -= Frame.Delta;
                if (idleTimer <= 0)
                {
                    idleTimer = null;
                    Say(JcatchIdleMessage);
                    if (!isIdleTracked)
                        AnalyticsController.TrackEvent(isFirst ? MetricaKeys.tut1stCreatureIdle : MetricaKeys.tut2ndCreatureIdle);
                    isIdleTracked = true;
                }
            }
            else if (Overlay.IsMessageVisible && !isCatching)
            {
                Overlay.CloseMessage();
            }

            isExplaining &= hasTarget;
            if (!isTargetExplained && hasTarget && CatchTargetingPlane.S!.IsTargetVisibleOnScreen)
            {
                isTargetExplained = isExplaining = true;
                Say(JcatchTargetMessage);
            }

            yield return null;
        }
    }

    private static void EnableShooting(bool v)
    {
        if (Catching?.AutoShootController is { } controller)
            controller.EnableShooting = v;
    }

    private void NoteDrag(float totalDragTime) => mouseDragCompleted |= totalDragTime >= dragTimeSec;
}
