using OrvikClient.Helpers;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// A scene that is entered from the map and has one outcome, which is reported and leads back whatever happens. Its steps follow each other; what
/// one of them still does or waits for ends with it.
/// </summary>
/// <typeparam name="TScene">The manager's own class.</typeparam>
/// <typeparam name="TStep">Its steps.</typeparam>
public abstract class OutcomeScene<TScene, TStep> : Singleton<TScene>
    where TScene : OutcomeScene<TScene, TStep>
    where TStep : struct, Enum
{
    private readonly CancellationTokenSource exitCTS = new();
    private readonly LogCat log;
    private CancellationTokenSource stepCTS = new();
    private TStep currentStep;

    protected OutcomeScene(LogCat log) => this.log = log;

    public event Action? OnCurrentStepChanged;

    /// <summary>Stays as it is once there is an outcome.</summary>
    public TStep CurrentStep
    {
        get => currentStep;
        set
        {
            if (EqualityComparer<TStep>.Default.Equals(value, currentStep) || IsDecided)
                return;
            log.Log($"step: {currentStep}->{value}");
            currentStep = value;
            OnCurrentStepChanged.TellEach();
            StopAllRoutines();

            // A question whether to leave comes too late.
            if (IsDecided)
                log.Try(static () => DialogOverlay.S?.CancelDialog());
            stepCTS.Cancel();
            stepCTS = CancellationTokenSource.CreateLinkedTokenSource(ExitCT);
            PlayStepAsync(value, stepCTS.Token).RunInParrallel(configureAwait: true);
        }
    }

    /// <summary>There is an outcome, and it stays the only one.</summary>
    public bool IsDecided => IsLeft || IsFinal(currentStep);

    /// <summary>The player has left the scene, or the scene has gone.</summary>
    public CancellationToken ExitCT => exitCTS.Token;

    /// <summary>The player has given up; nothing counts any more.</summary>
    protected bool IsLeft { get; private set; }

    /// <summary>What follows when the player stays away, or a step fails.</summary>
    protected abstract TStep LostStep { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        log.Log($"{GetType().Name} - initializing...");
        if (GameManager.S is not { } game)
            return;
        game.OnMinTimeLosingFocus += EndForAbsence;
        game.OnFullLosingFocus += OnPlayerWasAwayLong;
    }

    protected override void OnDestroy()
    {
        exitCTS.Cancel();
        if (GameManager.S is { } game)
        {
            game.OnMinTimeLosingFocus -= EndForAbsence;
            game.OnFullLosingFocus -= OnPlayerWasAwayLong;
        }

        log.Log($"{GetType().Name} - shutdown");
        base.OnDestroy();
    }

    /// <summary>Plays the end of a scene that has its outcome. After one that fails nothing else would lead out of it: then the map comes.</summary>
    public async Task LeadOutAsync(Func<Task> end)
    {
        try
        {
            await end();
        }
        catch (Exception ex) when (!ExitCT.IsCancellationRequested)
        {
            log.LogError(ex);
            await LeaveAsync(() => this.IsAlive() ? StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc()) : Task.CompletedTask);
        }
    }

    protected abstract bool IsFinal(TStep step);

    protected abstract Task RunStepAsync(TStep step, CancellationToken ct);

    /// <summary>Nobody has waited for him.</summary>
    protected virtual void OnPlayerWasAway() => CurrentStep = LostStep;

    /// <summary>What the rules answer to a report. Without an answer there is nothing to show, but the way out stays open.</summary>
    /// <param name="report">Under way.</param>
    /// <param name="log">Hears of a failure.</param>
    /// <param name="failedKey">Tells the player that it failed.</param>
    /// <param name="subject">Whom or what it was about.</param>
    protected static async Task<(bool IsHeard, T? Answer)> HearAsync<T>(Task<T> report, LogCat log, string failedKey, string subject)
    {
        try
        {
            return (true, await report);
        }
        catch (Exception ex)
        {
            log.LogError(ex);
            GameManager.TellAsync(failedKey, subject).RunInParrallel(configureAwait: true);
            return default;
        }
    }

    /// <summary>Ends what the scene does, without an outcome of its own.</summary>
    protected void GiveUp()
    {
        IsLeft = true;
        stepCTS.Cancel();
        StopAllRoutines();
    }

    /// <summary>Shows the end, then the result, and leaves. Whatever fails on the way, the player gets out.</summary>
    protected async Task EndAsync<TResult>(Task showEnd, Func<Task<TResult>> showResult, Func<TResult, Task> leave)
    {
        try
        {
            await showEnd;
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            log.LogError(ex);
        }

        var result = await showResult();
        if (this.IsAlive())
            await leave(result);
    }

    /// <param name="go">Switches to where the player goes now.</param>
    protected async Task LeaveAsync(Func<Task> go)
    {
        // The scene may be left before it was shown whole.
        while (StateManager.IsSwitchingState)
            await Frame.Next();
        go().RunInParrallel(configureAwait: true);
        exitCTS.Cancel();
    }

    /// <summary>After a step that fails the scene would stand still for ever, so it is lost.</summary>
    private async Task PlayStepAsync(TStep step, CancellationToken ct)
    {
        if (IsFinal(step))
        {
            await LeadOutAsync(() => RunStepAsync(step, ct));
            return;
        }

        try
        {
            await RunStepAsync(step, ct);
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            log.LogError(ex);

            // The scene goes on without a step that was over already.
            if (!ct.IsCancellationRequested)
                CurrentStep = LostStep;
        }
    }

    /// <summary>Behind the loading screen nothing has begun that could end.</summary>
    private void EndForAbsence()
    {
        if (!EqualityComparer<TStep>.Default.Equals(currentStep, default))
            OnPlayerWasAway();
    }

    private void OnPlayerWasAwayLong(GameManager.FocusLostArgs args)
    {
        args.Cancel = true;
        EndForAbsence();
    }
}
