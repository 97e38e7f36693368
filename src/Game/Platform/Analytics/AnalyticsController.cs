/*
 * Hands game events to a list of analytics services and keeps local play statistics beside them.
 * The static methods work on per-game state, while the component fills the list in OnCreate, and
 * only in public builds, and removes it in OnDestroy. Sending goes through Services, which gives
 * an empty list when nothing may be sent, so callers needn't check. The local statistics don't
 * depend on that: they follow updates, pauses and quitting in every build.
 */
using System.Globalization;
using LibCore.Running;
using OrvikClient.App;

namespace OrvikClient.Platform;

/// <summary>
/// Tells the analytics services what happens: <c>AnalyticsController.TrackEvent(MetricaKeys.newLevel, new("Level", 5))</c>. Only public builds
/// send anything.
/// </summary>
public sealed class AnalyticsController : Component
{
    private static readonly LogCat Log = new("Analytics");
    private static readonly PerGame<State> Own = new(() => new State());

    /// <summary>
    /// Shared by the services made in OnCreate, and therefore closed here and not by one of them.
    /// Null in builds that aren't public.
    /// </summary>
    private AnalyticsFile? file;
    /// <summary>
    /// The last state seen, so that a repeated pause or resume doesn't stop or start the timer
    /// twice.
    /// </summary>
    private bool isPaused;

    public bool AllowAppMetrica { get; set; } = true;

    public bool AllowAppsFlyer { get; set; } = true;

    private static LocalAnalytics Local => Own.Value.Local;

    public static void TrackEvent(MetricaKey eventName, params AnalyticsParam[] parameters) =>
        TrackEvent(TrackTutorialMode.Default, eventName, parameters);

    public static void TrackEvent(TrackTutorialMode mode, MetricaKey eventName, params AnalyticsParam[] parameters)
    {
        bool isTutorial = TutorialManager.TutorialActive;
        bool isStep = mode == TrackTutorialMode.ForceTutorialGroup || eventName.Category == MetricaKeys.Category.Tutorial;
        // By default an event must suit the phase: a Gameplay event is dropped during the
        // tutorial, and a Tutorial event outside it. Other categories pass in both, and any other
        // mode skips this test.
        if (mode == TrackTutorialMode.Default && eventName.Category == (isTutorial ? MetricaKeys.Category.Gameplay : MetricaKeys.Category.Tutorial))
            return;
        // Logged before anything asks about the build, so events can be followed in builds that
        // send nothing.
        Log.Log($"Event '{eventName}' {string.Join(',', parameters)}");
        try
        {
            // The three sends are independent. An event marked for marketing, but not
            // MarketingOnly, goes out both in the normal way and in the marketing group;
            // MarketingOnly or AdventuresOnly skips the normal send and the local count.
            if (eventName.Marketing != MetricaKeys.MarketingBehaviour.MarketingOnly && eventName.Adventures != MetricaKeys.AdventuresBehaviour.AdventuresOnly)
            {
                if (isStep)
                    SendInGroup(MetricaKeys.tutorialGroupEvent, eventName, parameters);
                else
                    Services().ForEach(x => x.TrackEvent(eventName.Key, parameters));
                // Reached with an empty service list as well, so local counts also grow in builds
                // that send nothing.
                Local.TrackUserEvent(eventName);
            }

            // The marketing and adventures groups get the event's name without its parameters.
            if (eventName.Marketing != MetricaKeys.MarketingBehaviour.None)
                SendInGroup(MetricaKeys.marketingGroupEvent, eventName, []);
            if (eventName.Adventures != MetricaKeys.AdventuresBehaviour.None)
                SendInGroup(MetricaKeys.adventuresGroupEvent, eventName, []);
        }
        catch (Exception ex)
        {
            // No event is worth an interrupted game.
            Log.LogError(ex);
        }
    }

    /// <param name="eventName">What has happened.</param>
    /// <param name="args">Names with values or with further maps.</param>
    public static void TrackMultiLevelEvent(MetricaKey eventName, IReadOnlyDictionary<string, object?> args)
    {
        if (!CanPeformOperation())
            return;
        Log.Log($"MultiLevelEvent '{eventName}' {DumpValueRecursive(args)}");
        // Services that can't take nested maps are left out here; there is no flat form as in
        // SendInGroup.
        Services().FindAll(x => x.AreMultiLevelEventsSupported).ForEach(x => x.TrackMultiLevelEvent(eventName.Key, args));
    }

    public static void MonetizationTrackIAPPurchase(long dataID, string currencyCode, string price, int quantity, decimal localizedPrice)
    {
        if (!CanPeformOperation())
            return;
        Log.Log($"MonetizationTrackIAPPurchase dataId: {dataID}, currencyCode: {currencyCode}, price: {price}, quantity: {quantity}");
        Services().FindAll(x => x.AreMonetizationEventsSupported)
            .ForEach(x => x.MonetizationTrackIAPPurchase(dataID, currencyCode, price, quantity, localizedPrice));
    }

    public static void MonetizationTrackRewardedVideoAdView(string adNetwork)
    {
        if (!CanPeformOperation())
            return;
        Log.Log($"MonetizationTrackRewardedVideoAdView adNetwork: {adNetwork}");
        Services().FindAll(x => x.AreMonetizationEventsSupported).ForEach(x => x.MonetizationTrackRewardedVideoAdView(adNetwork));
    }

    /// <summary>Events are sent.</summary>
    public static bool CanPeformOperation()
    {
        // Comes first so that other builds are refused silently. In a public build a missing list
        // means a call before OnCreate or after OnDestroy, and that is logged as an error.
        if (!BuildConfigManager.Config.IsPublicBuild)
            return false;
        if (Own.Value.Services != null)
            return true;
        Log.LogError("Analytics event tracking is called before analytics controller initialization!");
        return false;
    }

    /// <summary>
    /// Nested maps are written inside their key's brackets: a=1 and b holding c=2 become
    /// [a=1],[b=[c=2]]. Null becomes an empty text, and the invariant culture keeps numbers the
    /// same on every computer.
    /// </summary>
    public static string DumpValueRecursive(object? value) => value is IReadOnlyDictionary<string, object?> map
        ? string.Join(',', map.Select(x => $"[{x.Key}={DumpValueRecursive(x.Value)}]"))
        : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>Play has begun: its time counts from now.</summary>
    public static void ProcessGameStart() => Local.ProcessGameStart();

    public static void ClearLocalData() => Local.Clear();

    protected override void OnCreate()
    {
        // Leaves both the file and the list null, which the rest of the class has to allow for.
        if (!BuildConfigManager.Config.IsPublicBuild)
            return;
        Log.Log("Initializing");
        file = new AnalyticsFile(Path.Combine(Engine.DataFolder, "analytics.log"));
        // The local variable and the shared state are the same list, so services added below are
        // visible to the static methods. The two Allow properties are read only now; changing them
        // later has no effect.
        var services = Own.Value.Services = [];
        if (AllowAppMetrica)
            services.Add(new AppMetricaController(file));
        if (AllowAppsFlyer)
            services.Add(new AppsFlyerController(file));
        Log.Log("Initialize OK");
    }

    protected override void OnUpdate() => Local.Update(Frame.UnscaledDelta);

    protected override void OnPause(bool paused)
    {
        // The same state may be reported again; only a change reaches the timer.
        if (paused == isPaused)
            return;
        isPaused = paused;
        if (paused)
            Local.StopGamePlayTimer();
        else
            Local.StartGamePlayTimer();
    }

    protected override void OnQuit() => Local.StopGamePlayTimer();

    protected override void OnDestroy()
    {
        // The list goes before the file is closed, so that later events are refused instead of
        // being written to a closed file.
        Own.Value.Services = null;
        file?.Dispose();
    }

    /// <summary>
    /// An empty list instead of null lets callers loop without a check of their own.
    /// </summary>
    private static List<IAnalyticsController> Services() => CanPeformOperation() ? Own.Value.Services! : [];

    private static void SendInGroup(MetricaKey group, MetricaKey eventName, AnalyticsParam[] parameters)
    {
        foreach (var service in Services())
        {
            // With nested maps, group G and event E become G holding E holding the parameters.
            // Other services get one flat event named "G: E" with the same parameters, so the
            // group isn't lost.
            if (service.AreMultiLevelEventsSupported)
                service.TrackMultiLevelEvent(group.Key, new Dictionary<string, object?> { [eventName.Key] = parameters.ToMap(eventName.Key) });
            else
                service.TrackEvent($"{group.Key}: {eventName.Key}", parameters);
        }
    }

    private sealed class State
    {
        /// <summary>None before they are started.</summary>
        public List<IAnalyticsController>? Services { get; set; }

        /// <summary>
        /// Made with the state and not cleared in OnDestroy, so it is there before the component
        /// starts and after it has gone.
        /// </summary>
        public LocalAnalytics Local { get; } = new();
    }
}
