using System.Text;
using LibCore.Files;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.News;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// The loading screen, and the way from it to the map. The first frame shows the covering picture; everything else comes piece by piece, each
/// one moving the bar.
/// </summary>
public sealed partial class EntryPoint : Singleton<EntryPoint>
{
    private const int AllPercent = 100;

    private static readonly LogCat Log = new("Core");

    private readonly SceneObject ui;
    private readonly Fader fader;
    private readonly SceneObject viewRoot;
    private readonly Text lbHintText;
    private readonly Text lbLoadingPersent;
    private readonly Bar loadingBar;
    private readonly SceneObject pBar;
    private readonly Text lbVersion;
    private readonly Text lbPlayerId;
    private readonly SceneObject pFailure;
    private readonly Text lbFailure;

    /// <summary>Shown one after the other while the bar moves on.</summary>
    private readonly LocKey[] locHints = [];

    private readonly string gameManagerPath = "";

    private string startScene = "";
    private int currentLoadingStep;
    private bool shouldShowOfflineModeWarning;

    /// <summary>The player can do nothing but wait.</summary>
    public bool IsLoading => !pCompliance.ActiveSelf && !pFailure.ActiveSelf;

    /// <summary>The player should know that he plays without a lobby.</summary>
    public bool ShouldShowOfflineModeWarning
    {
        get => shouldShowOfflineModeWarning;
        set
        {
            if (shouldShowOfflineModeWarning == value)
                return;
            shouldShowOfflineModeWarning = value;
            RefreshHint();
        }
    }

    /// <summary>Makes room for something that is shown instead.</summary>
    public void SetUIVisible(bool v) => ui.SetActive(v);

    /// <summary>Begins the start anew, with nothing left of this one: it may have come as far as the map.</summary>
    public void OnTryAgainClick()
    {
        foreach (var root in Engine.Scenes.All.SelectMany(x => x.Roots).Where(x => x.GetComponent<LiveContent>() == null).ToArray())
            root.Owner.Destroy();
        StartAgainAsync(startScene).RunInParrallel(configureAwait: true);

        // What is left of the first try ends with the frame.
        static async Task StartAgainAsync(string scene)
        {
            await Frame.End();
            await Engine.Scenes.LoadAsync(scene);
        }
    }

    public void OnExitClick() => GameManager.Quit();

    protected override void OnCreate()
    {
        if (!BuildConfigManager.Config.AreLogsEnabled)
            DebugEx.Init(null);
        pCompliance.SetActive(false);
        pFailure.SetActive(false);
        GameManager.InitSystem();
        base.OnCreate();
        NativePlugin.Init();
        ProgressIndicator.OnBeginProgress += LoadingProgress_OnBeginProgress;
        ProgressIndicator.OnProgressChanged += LoadingProgress_OnProgressChanged;
        ProgressIndicator.OnEndProgress += LoadingProgress_OnEndProgress;
        Localizer.OnLanguageChanged += OnLanguageChanged;
    }

    protected override void OnStart()
    {
        startScene = Engine.Scenes.Active.Name;
        LoadGameAsync().RunInParrallel(configureAwait: true, ShowFailure);
    }

    protected override void OnDestroy()
    {
        ProgressIndicator.OnBeginProgress -= LoadingProgress_OnBeginProgress;
        ProgressIndicator.OnProgressChanged -= LoadingProgress_OnProgressChanged;
        ProgressIndicator.OnEndProgress -= LoadingProgress_OnEndProgress;
        Localizer.OnLanguageChanged -= OnLanguageChanged;
        GameManager.S?.OnPlayerLoggedIn -= S_OnPlayerLoggedIn;
        base.OnDestroy();
    }

    private async Task LoadGameAsync()
    {
        GlobalVersionController.Load();
        GlobalGpuSettingsController.ApplyQualitySettings();
        lbHintText.Value = lbLoadingPersent.Value = lbPlayerId.Value = "";
        loadingBar.Value = 0;
        lbVersion.Value = GlobalSettings.Version;
        viewRoot.SetActive(false);
        fader.Show();

        // Until the covering picture is on the screen nothing else counts.
        await Frame.End();
        await ProgressIndicator.BeginLoadAsync();
        var template = Engine.Resources.Load<SceneObject>(gameManagerPath)
            ?? throw new InvalidOperationException($"The game's own template '{gameManagerPath}' is missing");
        await ProgressIndicator.StepAsync(1, "Start: template");
        template.Instantiate().SetActive(true);
        GlobalSettings.S.BeginReadingGameData();
        TownMap.ReadAhead();
        await ProgressIndicator.StepAsync(1, "Start: game manager");
        viewRoot.SetActive(true);
        ARManager.CheckHardware();
        await ProgressIndicator.StepAsync(1, "Start: view");
        using (ValueScope.Push(GameManager.S, x => x.HandleFocusLost, false))
        {
            GameManager.S.OnPlayerLoggedIn += S_OnPlayerLoggedIn;
            await Frame.Next();
            if (!GameManager.S.IsInterfaceThere)
                throw new InvalidOperationException("The interface has not started; the log says why");
            await ProgressIndicator.StepAsync(1, "Start: windows");
            AnalyticsController.TrackEvent(MetricaKeys.enteringToGame);
            await ProgressIndicator.StepAsync(10, "Start: analytics");
            await StateManager.S.InitAsync();
            await StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { WindowMode = MainWindowModeType.Map });
            _ = WindowManager.S.PreloadWindows();
            GlobalSettings.MeasurePicturesAsync().RunInParrallel(configureAwait: true);
            AdMobController.S.SetAllowAdsLoading(true, true);
            Log.Log($"Are AdMob ads allowed: {AdMobController.S.AllowAdsLoading}");
            await AskForAgreementAsync();
        }

        await ProgressIndicator.StepAsync(5, "Start: ready");
        await Map3D.WaitForTownAsync();
        Log.Log("The map is there");
        await HideLoadingScreenAsync();
        ShouldShowOfflineModeWarning = false;
        EnemyAssaultController.Initialize();
        AnalyticsController.ProcessGameStart();
        AnalyticsController.TrackEvent(MetricaKeys.enteringToGameAfterLoading);
        NewsController.S.Begin();
        await EndInterruptedBattleAsync();
        if (ProfileSerialization.DamagedProfile is { } kept)
            GameManager.TellAsync("Start/DamagedProfile", kept).RunInParrallel(configureAwait: true);
        WindowManager.S.GetWindow<MainWindow>()?.ReportLoadCompleted();
        await ProgressIndicator.EndLoadAsync();
        Owner.Destroy();
    }

    private async Task HideLoadingScreenAsync()
    {
        var hidden = new AsyncEvent();
        fader.FadeOut(hidden.FireEvent);
        await hidden.WaitAsync();
    }

    /// <summary>Nothing is left standing: the player reads what is wrong, and can try again or end the game.</summary>
    private void ShowFailure(Exception failure)
    {
        string file = Path.Combine(Engine.DataFolder, "failed-start.log");
        try
        {
            // Also in builds that keep no log.
            SafeFile.Write(file, Encoding.UTF8.GetBytes(failure.ToString()));
        }
        catch (Exception ex) when (ex is IOException or UnauthorizedAccessException)
        {
            Log.LogError(ex);
        }

        // The start may have failed before there was anything to read.
        if (!Localizer.IsInitialized)
            GameManager.InitTexts();
        SetUIVisible(true);
        fader.Show();
        viewRoot.SetActive(true);
        pBar.SetActive(false);
        pCompliance.SetActive(false);
        lbFailure.Value = $"{Localizer.Get(new LocKey("Start/Failed"))}\n{file}";
        pFailure.SetActive(true);
    }

    private void LoadingProgress_OnBeginProgress()
    {
        currentLoadingStep = 0;
        LoadingProgress_OnProgressChanged(0);
    }

    private void LoadingProgress_OnProgressChanged(int deltaPercent)
    {
        currentLoadingStep = Math.Min(currentLoadingStep + deltaPercent, AllPercent);
        RefreshHint();
        lbLoadingPersent.Value = $"{currentLoadingStep}%";
        loadingBar.Value = currentLoadingStep / (float)AllPercent;
    }

    private void LoadingProgress_OnEndProgress() => LoadingProgress_OnProgressChanged(AllPercent);

    private void RefreshHint() => lbHintText.Value = Localizer.Get(
        shouldShowOfflineModeWarning ? LocKeys.warningOfflineMode : locHints[Math.Min(currentLoadingStep * locHints.Length / AllPercent, locHints.Length - 1)]);

    private void S_OnPlayerLoggedIn() =>
        lbPlayerId.Value = ClientProfile.S.LocalizedUserId is { Length: > 0 } id ? $"UID: {id}" : "";
}
