using System.Globalization;
using LibCore.Running;
using LibCore.Serialization;
using OrvikClient.Battle;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Profile;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// Lives from the start of the game to its end: languages, windows, the player's absences, and each frame's share of the client's events. What
/// many screens ask about the shop and the player stands in the other files.
/// </summary>
public sealed partial class GameManager : Singleton<GameManager>
{
    private const string LanguageKey = "Lang";

    /// <summary>From this share of the way between 4:3 and 16:9 on a screen is long.</summary>
    private const float LongScreen = 0.9f;

    private static readonly LogCat Log = new("Core");
    private static readonly PerGame<bool> IsSystemInited = new(() => false);

    private readonly UIInitialSizeType initialSizeType;

    /// <summary>For long screens.</summary>
    private readonly SceneObject? windowManager;

    /// <summary>For broad screens.</summary>
    private readonly SceneObject? windowManager_t;

    private GameEventsProcessor? gameEventsProcessor;

    /// <summary>The player's profile is there; after a new connection it is told again.</summary>
    public event Action? OnPlayerLoggedIn;

    /// <summary>False when a scene was opened on its own.</summary>
    public bool StartedFromInit { get; set; } = true;

    public UISizeType UISizeType { get; private set; }

    /// <summary>Windows and all that lies over them can be shown; without that there is no game.</summary>
    public bool IsInterfaceThere { get; private set; }

    /// <summary>Makes up the player's opponents.</summary>
    public BattleBalancer BattleBalancer { get; } = new();

    /// <summary>The player's language; choosing another one is remembered.</summary>
    public LocLanguage Language
    {
        get => Localizer.Lang;
        set
        {
            if (value == Localizer.Lang)
                return;
            Localizer.SetLanguage(value);
            Engine.Preferences.Set(LanguageKey, value.ToString());

            // What was written already is written anew.
            if (ClientProfile.S is { IsLoggedIn: true })
                Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.All);
            WindowManager.S?.OnLanguageChanged();
        }
    }

    /// <summary>What everything else needs; called first of all.</summary>
    public static void InitSystem()
    {
        if (IsSystemInited.Value)
            return;
        IsSystemInited.Value = true;
        FastSerializer.Init(force: false);
        AsyncHelper.Init(new EngineAsyncHelper());
    }

    /// <summary>The game can be read, in the player's language.</summary>
    public static void InitTexts()
    {
        if (!Localizer.HasTexts)
        {
            byte[]? texts = Engine.Resources.Load<byte[]>(LocKeys.LocalizationResourceName);
            if (texts == null)
                Log.LogError($"Cannot load localization resource '{LocKeys.LocalizationResourceName}'");
            Localizer.Init(texts, forceReload: true);
            Localizer.OnLanguageChanged -= Engine.Interface.RefreshTexts;
            Localizer.OnLanguageChanged += Engine.Interface.RefreshTexts;
        }

        Engine.Interface.FindText = static key => Localizer.Get(new LocKey(key));
        var missing = GetDefaultLanguage();
        var language = Enum.TryParse(Engine.Preferences.GetString(LanguageKey, missing.ToString()), out LocLanguage known) && Enum.IsDefined(known) ? known : missing;
        Log.Log($"LocalizationSettings created. Lang = {language}");
        Localizer.SetLanguage(language);
    }

    /// <summary>Tells the player something about his files, as soon as no other dialog is in the way.</summary>
    /// <param name="key">A text with a place for <paramref name="detail"/>.</param>
    /// <param name="detail">What the system says, or a name.</param>
    public static async Task TellAsync(string key, string detail)
    {
        while (EntryPoint.S != null || DialogOverlay.S.IsDialogVisible)
            await Frame.Next();
        string message = string.Format(CultureInfo.InvariantCulture, Localizer.Get(new LocKey(key)), detail);
        await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, message, LocKeys.ui_btOk);
    }

    /// <summary>The system's language, where the game speaks it.</summary>
    public static LocLanguage GetDefaultLanguage() => Engine.Host.SystemLanguage switch
    {
        "ru" or "uk" or "be" => LocLanguage.RU,
        "de" => LocLanguage.DE,
        "fr" => LocLanguage.FR,
        _ => LocLanguage.EN,
    };

    public static UISizeType DetectUISizeType()
    {
        float k = GfxUtils.AspectRatioK_43_169();
        Log.Log(FormattableString.Invariant($"screen={Engine.Screen.Width}x{Engine.Screen.Height} ratio={GfxUtils.AspectRatio()} aspectK={k}"));
        return k >= LongScreen ? UISizeType.Phone : UISizeType.Tablet;
    }

    public static void Quit() => Engine.Host.Quit();

    public static bool HasConnectionToInternet() => NativePlugin.IsNetworkAvailable();

    public void InitGameEventsProcessor() => gameEventsProcessor = new GameEventsProcessor(Client.S.GameEvents);

    public void DoPlayerLoggedIn() => OnPlayerLoggedIn.TellEach();

    protected override void OnCreate()
    {
        InitSystem();
        base.OnCreate();
        Log.Log("GameManager instance initialized");
        InitTexts();
    }

    protected override void OnStart()
    {
        // A disk that was busy may have been the reason, and without texts there is hardly a game.
        if (!Localizer.HasTexts)
            InitTexts();
        GlobalVersionController.Load();
        GlobalGpuSettingsController.ApplyQualitySettings();
        UISizeType = initialSizeType switch
        {
            UIInitialSizeType.ForceTablet => UISizeType.Tablet,
            UIInitialSizeType.ForcePhone => UISizeType.Phone,
            _ => DetectUISizeType(),
        };
        Log.Log($"Loading UI for size '{UISizeType}'");
        (UISizeType == UISizeType.Tablet ? windowManager_t : windowManager)?.Instantiate().SetActive(true);
        var windows = WindowManager.S;
        windows.ShowOverlay<DialogOverlay>();
        windows.ShowOverlay<TutorialOverlay>();
        windows.ShowOverlay<LoadingOverlay>();
        windows.ShowOverlay<DebugOverlay>();
        windows.ShowOverlay<NetworkOverlay>();
        IsInterfaceThere = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();

        // The client saves the profile, for which it needs the server.
        Client.Destroy();
        Server.Destroy();
        TownMap.CloseStreets();
    }
}
