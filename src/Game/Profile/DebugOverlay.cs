using System.Globalization;
using System.Text;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>
/// What developers and testers see over everything else, as far as the build allows it: how long frames take, and a panel that changes the
/// player's game. Each of its buttons calls one of the public methods.
/// </summary>
public sealed partial class DebugOverlay : UIOverlay<DebugOverlay>
{
    private const float Smoothing = 0.1f;

    private readonly SceneObject debugRoot;
    private readonly Text lbDebug;
    private readonly Text lbFPS;
    private readonly TextField edId;
    private readonly TextField edCount;
    private readonly TextField edDays;
    private readonly TextField edHours;
    private readonly TextField edBattleVictories;
    private readonly TextField edAltProfileVariantIndex;
    private readonly TextField edWins;
    private readonly TextField edLoses;
    private readonly SceneObject cheatPanel;
    private readonly Dropdown cbLang;
    private readonly Dropdown cbCampaignType;
    private readonly Dropdown cbBattleType;
    private readonly Text lbVideoAds;
    private readonly DebugResourcesPanel pResources;
    private readonly SceneObject pAllCheats;
    private readonly Text lbCurrentAltProfileVariantIndex;
    private readonly Text lbDisableProfileUploadToServer;

    private bool fpsEnabled;
    private bool cheatsEnabled;
    private float deltaTime;

    public override void OnShow(ShowOverlayArgs? args) => cheatPanel.SetActive(false);

    public override void OnHide(HideOverlayArgs? args)
    {
    }

    public override void Clear()
    {
    }

    public override UiProcessState OnBackButtonPressed()
    {
        if (!cheatsEnabled || !cheatPanel.ActiveSelf)
            return UiProcessState.None;
        ToggleCheats();
        return UiProcessState.Handled;
    }

    public void ToggleCheats()
    {
        if (!cheatsEnabled)
            return;
        bool isOpen = !cheatPanel.ActiveSelf;
        cheatPanel.SetActive(isOpen);
        lbDebug.Owner.SetActive(isOpen);
        if (!isOpen)
            return;
        lbDebug.Value = "";
        (edWins.Value, edLoses.Value) = ($"{ClientProfile.S.Progress.ArenaWins}", $"{ClientProfile.S.Progress.ArenaLoses}");
    }

    public void ShowResources()
    {
        pAllCheats.SetActive(false);
        pResources.Show();
    }

    public void HideResources()
    {
        pAllCheats.SetActive(true);
        pResources.Hide();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (fpsEnabled, cheatsEnabled) = (BuildConfigManager.Config.IsFPSCounterEnabled, BuildConfigManager.Config.AreCheatsEnabled);
        lbFPS.Owner.SetActive(fpsEnabled);
        debugRoot.SetActive(cheatsEnabled);
        lbDebug.Owner.SetActive(false);
        HideResources();
        if (!cheatsEnabled)
            return;
        Fill(cbLang, GameManager.S.Language, Enum.GetValues<LocLanguage>());
        cbLang.Changed += _ => GameManager.S.Language = Selected<LocLanguage>(cbLang);
        Fill(cbCampaignType, CampaignTypes.Battle, Enum.GetValues<CampaignTypes>());
        Fill(cbBattleType, BattleType.Arena, BattleType.Arena, BattleType.Duel, BattleType.GladiatorArena);
    }

    protected override void OnUpdate()
    {
        if (fpsEnabled)
        {
            deltaTime += (Frame.UnscaledDelta - deltaTime) * Smoothing;
            lbFPS.Value = string.Create(CultureInfo.InvariantCulture, $"{deltaTime * 1000:0.0} ms ({1 / deltaTime:0.} fps)");
        }

        if (cheatsEnabled && lbDebug.Owner.ActiveSelf)
            Report();
    }

    private static void Fill<T>(Dropdown box, T selected, params T[] values)
        where T : struct, Enum
    {
        box.SetOptions(values.Select(x => new DropdownOption($"{x}", x)));
        box.Selected = Array.IndexOf(values, selected);
    }

    private static T Selected<T>(Dropdown box) => (T)box.Options[box.Selected].Value!;

    /// <summary>A field that holds no number ends what it was pressed for, and the log tells.</summary>
    private static int Read(TextField field) => int.Parse(field.Value, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    private void Report()
    {
        var text = new StringBuilder();
        UserEventsQueue.S?.ReportDebugInfo(text);
        MapLocationController.S?.ReportDebugInfo(text);
        Client.S?.Lobby.ReportDebugInfo(text);
        text.AppendLine(CultureInfo.InvariantCulture, $"Device (UTC): {LibCore.Running.MainThread.Current.Time.GetUtcNow():G}; Server (UTC): {GameplayTime.UtcNow:G}");

        // Long lists of names go on in the next line only at a space.
        lbDebug.Value = text.Replace(",", ", ").ToString();
        if (Client.S == null)
            return;
        var system = GlobalSettings.S.SystemDataProvider;
        lbVideoAds.Value = $"Reset Video Ads ({Client.S.Profile.GetRewardedVideoCount()})";
        lbCurrentAltProfileVariantIndex.Value = system.AltProfileIndex <= 0 ? "Profile: default" : $"Profile: VARIANT {system.AltProfileIndex}";
        lbDisableProfileUploadToServer.Value = system.ForbidProfileUpload ? "Enable profile upload" : "FORBID PROFILE UPLOAD";
    }
}
