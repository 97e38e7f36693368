using System.Globalization;
using System.Text;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// Shows what the player did not ask for, one thing at a time and only while he looks at the free map: news, offers, hints. Screens that find a
/// reason ask with <see cref="TryAddEvent"/>; the game data says what is urgent.
/// </summary>
public sealed class UserEventsQueue : Singleton<UserEventsQueue>
{
    private static readonly LogCat Log = new("UI");

    private readonly Dictionary<UiUserEvent, IUserEventHandler> handlers = new(16);
    private readonly List<EventRequest> events = new(32);
    private CancellationTokenSource? cts;

    /// <summary>Only news are shown.</summary>
    private bool isSuspended = true;

    /// <summary>Not even news are shown.</summary>
    private bool isSuspendedFromOutside;

    /// <summary>Says who shows the events of a type.</summary>
    public void SetHandler(UiUserEvent evType, IUserEventHandler handler) => handlers[evType] = handler;

    /// <summary>Asks for an event. Nothing happens when it makes no sense now, or waits already.</summary>
    public void TryAddEvent(UiUserEvent evType, IUserEventArgs? args = null)
    {
        if (FindHandler(evType) is not { } handler || !handler.CanShow(args) || events.Exists(x => x.Type == evType && x.Args == args))
            return;
        events.Add(new EventRequest(evType, StaticData.S.UserEvents.GetValueOrDefault(evType), handler, args));
        events.Sort((a, b) => a.Priority.CompareTo(b.Priority));
    }

    public void RemoveAll(UiUserEvent evType) => events.RemoveAll(x => x.Type == evType);

    public void SuspendProcessing() => SetSuspended(true);

    public void ResumeProcessing() => SetSuspended(false);

    public void ResetSuspensionFromOutside() => isSuspendedFromOutside = false;

    /// <summary>Shows an event at once, whatever else there is.</summary>
    public Task ExecuteAsync(UiUserEvent evType, CancellationToken ct) => ExecuteAsync(evType, null, ct);

    public Task ExecuteAsync(UiUserEvent evType, IUserEventArgs? args, CancellationToken ct) =>
        FindHandler(evType)?.ShowAsync(args, ct) ?? Task.CompletedTask;

    public void ReportDebugInfo(StringBuilder s)
    {
        var tutorial = ClientProfile.S?.Tutorial;
        s.AppendLine(CultureInfo.InvariantCulture, $"UserEventsQueue: active={!isSuspended}; buffer({events.Count}) {string.Join(',', events)}")
            .AppendLine(CultureInfo.InvariantCulture, $"TutorialHintType: {Names(tutorial?.CompletedHints ?? 0)}")
            .AppendLine(CultureInfo.InvariantCulture, $"TutorialHintType2: {Names(tutorial?.CompletedHints2 ?? 0)}");
        static string Names<T>(T flags)
            where T : struct, Enum => string.Join(',', Enum.GetValues<T>().Where(x => Convert.ToInt64(x, null) != 0 && flags.HasFlag(x)));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        SetHandler(UiUserEvent.SelectCharacter, new SelectCharacterEvent());
        SetHandler(UiUserEvent.SlideToLookAroundHint, new SlideToLookAroundHintEvent());
        SetHandler(UiUserEvent.ForChangingCharacterHintEvent, new ForChangingCharacterHintEvent());
        SetHandler(UiUserEvent.InventoryButtonHint, new InventoryButtonHintEvent());
        SetHandler(UiUserEvent.BannerCollection, new BannerWindowEvent(BannerWindow.BannerType.Collection, TutorialHintType.MapCollection));
        SetHandler(UiUserEvent.BannerArena, new BannerWindowEvent(BannerWindow.BannerType.Arena, TutorialHintType.ArenaAdsWindow));
        SetHandler(UiUserEvent.BannerCampaign, new BannerWindowEvent(BannerWindow.BannerType.Campaign, TutorialHintType.CampaignAdsWindow));
        SetHandler(UiUserEvent.CampaignStart, new CampaignBannerEvent());
        SetHandler(UiUserEvent.BannerDuskWorld, new BannerWindowEvent(BannerWindow.BannerType.DuskWorld, TutorialHintType.MapLayersFirstHint));
        SetHandler(UiUserEvent.BannerExorcism, new BannerWindowEvent(BannerWindow.BannerType.Exorcism, 0, TutorialHintType2.ExorcismHint));
        SetHandler(UiUserEvent.BannerIncubator, new BannerWindowEvent(BannerWindow.BannerType.Incubator, 0, TutorialHintType2.IncubatorAvailable));
        SetHandler(UiUserEvent.AmuletBonusWindow, new AmuletBonusEvent());
        SetHandler(UiUserEvent.BonusPack, new BonusPackEvent());
        SetHandler(UiUserEvent.VIPOffer, new VIPOfferEvent());
        SetHandler(UiUserEvent.RateGame, new RateGameEvent());
        SetHandler(UiUserEvent.News, new NewsEvent());
        SetHandler(UiUserEvent.UpdatingGameReward, new UpdatingGameRewardEvent());
        SetHandler(UiUserEvent.UpdateNotice, new UpdateNoticeEvent());
    }

    protected override void OnEnable()
    {
        cts = new CancellationTokenSource();
        ShowEventsAsync(cts.Token).RunInParrallel(configureAwait: true);
    }

    protected override void OnDisable()
    {
        isSuspended = true;
        cts?.Cancel();
        cts = null;
    }

    private IUserEventHandler? FindHandler(UiUserEvent evType)
    {
        if (handlers.TryGetValue(evType, out var handler))
            return handler;
        Log.LogError($"Cannot find event handler for event '{evType}'");
        return null;
    }

    private void SetSuspended(bool value)
    {
        if (TutorialManager.TutorialActive)
            return;
        Log.Log($"{(value ? "Suspend" : "Resume")}Processing user events");
        isSuspended = isSuspendedFromOutside = value;
    }

    private async Task ShowEventsAsync(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            try
            {
                while (!ct.IsCancellationRequested && CanProcessEvents(checkSuspension: true))
                {
                    var request = events[0];
                    events.RemoveAt(0);
                    await ShowAsync(request, ct);
                }

                if (isSuspended && !isSuspendedFromOutside && CanProcessEvents(checkSuspension: false) && events.Find(x => x.Type == UiUserEvent.News) is { } news)
                    await ShowAsync(news, ct);
            }
            catch (OperationCanceledException)
            {
                // Somebody has changed his mind about one of them; the others still wait.
            }
            catch (Exception ex)
            {
                Log.LogError(ex);
            }

            await Frame.Next();
        }
    }

    private async Task ShowAsync(EventRequest request, CancellationToken ct)
    {
        if (!request.Handler.CanShow(request.Args))
            return;
        isSuspended |= request.Data is { SuspendAfter: true };
        await request.Handler.ShowAsync(request.Args, ct);
    }

    /// <summary>The player looks at the map and nothing else. When he has gone somewhere else, the events wait until somebody calls them.</summary>
    private bool CanProcessEvents(bool checkSuspension)
    {
        if ((checkSuspension && isSuspended) || events.Count == 0)
            return false;
        if (TutorialManager.TutorialActive)
        {
            isSuspended = true;
            return false;
        }

        if (TutorialOverlay.S is not { HasHintsVisible: false, IsMessageVisible: false } || DialogOverlay.S.IsDialogVisible
            || NetworkOverlay.S.IsDialogVisible || TopPanelOverlay.S is not { } panel)
            return false;
        if (panel.WindowMode == MainWindowModeType.Map && !panel.MapSelectVisible && WindowManager.S.IsTopWindow<MainWindow>()
            && MapPlaceManager.S?.SelectedPlace == null && !StateManager.IsSwitchingState && !LoadingOverlay.S.IsFullScreenVisible)
            return true;
        SuspendProcessing();
        return false;
    }

    private sealed record EventRequest(UiUserEvent Type, UiUserEventData? Data, IUserEventHandler Handler, IUserEventArgs? Args)
    {
        /// <summary>What the game data does not know comes last.</summary>
        public int Priority => Data?.Priority ?? int.MaxValue;

        public override string ToString() => Type.name ?? "";
    }
}
