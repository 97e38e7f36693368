/*
 * Drives the client once a frame and turns the time the player was away into events. OnPause notes
 * when he left and, on his return, sorts the absence by its length into focusLostMode; the next
 * OnUpdate passes it to TellAbsence, which clears it and raises the matching event. Subscribers
 * are thus called from the frame's update and not from within OnPause.
 */
using LibCore.Running;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.App;

/// <content>What happens each frame, and what an absence of the player means. He is away while the window is hidden.</content>
public sealed partial class GameManager
{
    /// <summary>
    /// Both limits are in seconds and belong to the longer case: 9 seconds tell nothing, 10 up to
    /// just under 60 the short absence, 60 or more the full one.
    /// </summary>
    private readonly float loseAppFocusMaxTimeSec = 60;
    private readonly float loseAppFocusMinTimeSec = 10;

    private bool handleFocusLost = true;
    private FocusLostMode focusLostMode;
    /// <summary>
    /// Null unless an absence is being timed.
    /// </summary>
    private DateTimeOffset? appLostFocusTime;

    public event Action? OnMinTimeLosingFocus;

    public event Action<FocusLostArgs>? OnFullLosingFocus;

    public enum FocusLostMode
    {
        None = 0,
        MinTimeLosingFocus = 1,
        FullLosingFocus = 2,
    }

    /// <summary>Off while the player is away for the game's sake, such as for an advert.</summary>
    public bool HandleFocusLost
    {
        get => handleFocusLost;
        set
        {
            if (handleFocusLost == value)
                return;
            // A change also drops an absence under way or not yet told, so time away from before
            // the switch is not counted after it.
            Log.Log($"HandleFocusLost: {handleFocusLost}->{value}");
            (handleFocusLost, focusLostMode, appLostFocusTime) = (value, FocusLostMode.None, null);
        }
    }

    /// <summary>The game's events wait: for the map, for a scene, for a window.</summary>
    public bool IsEventsProcessingPaused =>
        StateManager.IsSwitchingState
        || WindowManager.S?.GetWindow<MainWindow>() is not { GameFullyLoaded: true }
        || WindowManager.S.IsEventsProcessingPaused;

    /// <summary>
    /// False while events are paused, even with an empty queue.
    /// </summary>
    public bool HasNoGameEvents => !IsEventsProcessingPaused && Client.S.GameEventQueue.IsEmpty;

    /// <summary>Applies the next event. False when there is none, or the filter holds it back.</summary>
    public bool ProcessGameEventsQueue(Func<IGameEvent, bool>? filter = null) =>
        IsEventsProcessingPaused || Client.S.GameEventQueue.ProcessNextEvent(filter);

    protected override void OnUpdate()
    {
        // Comes before the client's update, so subscribers hear of the absence before this frame's
        // game event is applied.
        TellAbsence();
        if (Client.S != null)
        {
            Client.S.Update(Frame.Time);
            ProcessGameEventsQueue();
        }

        if (Engine.Input.WasReleased(Key.Escape))
            WindowManager.S?.OnBackButtonPressed();
        if (Engine.Input.WasReleased(Key.Enter))
            WindowManager.S?.OnEnterPressed();
    }

    protected override void OnPause(bool paused)
    {
        // The client hears of each change, even while HandleFocusLost is off; only the timing
        // below depends on that.
        if (paused)
            Client.S?.OnApplicationDeactivate();
        else
            Client.S?.OnApplicationActivate();
        if (!handleFocusLost)
        {
            (focusLostMode, appLostFocusTime) = (FocusLostMode.None, null);
            return;
        }

        var now = MainThread.Current.Time.GetUtcNow();
        if (paused)
        {
            appLostFocusTime = now;
        }
        else if (appLostFocusTime is { } left)
        {
            float seconds = (float)(now - left).TotalSeconds;
            appLostFocusTime = null;
            focusLostMode = seconds >= loseAppFocusMaxTimeSec ? FocusLostMode.FullLosingFocus
                : seconds >= loseAppFocusMinTimeSec ? FocusLostMode.MinTimeLosingFocus
                : FocusLostMode.None;
        }
    }

    private void TellAbsence()
    {
        if (focusLostMode == FocusLostMode.None)
            return;
        var mode = focusLostMode;
        // Cleared before anyone is told, so an absence is told once even if a subscriber throws.
        focusLostMode = FocusLostMode.None;
        Log.Log($"focusLostMode={mode}");
        if (mode == FocusLostMode.MinTimeLosingFocus)
        {
            OnMinTimeLosingFocus.TellEach();
            return;
        }

        if (AdMobController.S is { AllowAdsLoading: true } adverts)
            adverts.SetAllowAdsLoading(true, true);
        OnFullLosingFocus.TellEach(new FocusLostArgs());
    }

    public sealed class FocusLostArgs
    {
        public bool Cancel { get; set; }
    }
}
