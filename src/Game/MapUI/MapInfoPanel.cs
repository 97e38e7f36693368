using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>What all panels about things of the map have in common: a heading, the distance, and what may be got there.</summary>
public abstract class MapInfoPanel : Component, IMapInfoPanel
{
    private readonly UIHeader header;
    private readonly UIHeader bossHeader;
    private readonly UIHeader mineShaftHeader;
    private readonly UIHeader poiChestHeader;
    private readonly UIRarityHeader rarityHeader;
    private readonly Color headerColor = Color.White;
    private readonly Text? lbDist;
    private readonly SceneObject? pDist;
    private readonly SceneObject? pTooFar;
    private readonly Text? lbOutOfRange;

    /// <summary>Headings that only some kinds of things have.</summary>
    protected enum HeaderKind
    {
        None,
        Plain,
        Boss,
        MineShaft,
        Chest,
    }

    /// <summary>False while something happens to the thing that the player has to wait for.</summary>
    public virtual bool CanClose => true;

    /// <summary>Whole metres from the player, as it was when the panel opened.</summary>
    protected int Distance { get; private set; }

    /// <summary>Near enough to do something.</summary>
    protected bool IsInRange => Distance <= Client.S.Profile.CalcCatchingDistance() + StaticData.S.Settings.CreatureAndChestInteractionRadius;

    protected static MainWindow? Window => WindowManager.S?.GetWindow<MainWindow>();

    protected static PlacePoint? SelectedPlace => MapPlaceManager.S?.SelectedPlace;

    private static bool IsVideoReady => AdsManager.CanShowVideoAd(AdVideoType.RewardedLimited, AdSource.AdMob);

    public virtual void OnAfterZoomIn()
    {
    }

    public virtual void OnBeforeZoomOut()
    {
    }

    /// <summary>The panel is about to go.</summary>
    public virtual void OnBeforeClose() => TopPanelOverlay.S?.SetEnergyView();

    public void OnCloseClick() => Window?.CloseMapInfoPanel();

    /// <summary>It appears and does not ask for anything yet.</summary>
    protected void Open(int distance)
    {
        Distance = distance;
        Owner.SetActive(true);
    }

    protected void ShowHeader(HeaderKind kind, string text)
    {
        rarityHeader.Owner.SetActive(false);
        foreach (var (shown, shownKind) in new[]
                 {
                     (header, HeaderKind.Plain), (bossHeader, HeaderKind.Boss), (mineShaftHeader, HeaderKind.MineShaft), (poiChestHeader, HeaderKind.Chest),
                 })
        {
            shown.Owner.SetActive(shownKind == kind);
            if (shownKind != kind)
                continue;
            shown.SetText(text);
            if (kind == HeaderKind.Plain)
                shown.SetBgColor(headerColor);
            else
                shown.SetView(UIHeader.HeaderViewType.Simple, withElements: true);
        }
    }

    protected void ShowHeader(CreatureRarityType? rarity, string text)
    {
        ShowHeader(HeaderKind.None, "");
        rarityHeader.Owner.SetActive(true);
        rarityHeader.SetText(text);
        if (rarity is { } known)
            rarityHeader.SetView(known);
    }

    /// <summary>Tells who stands too far away how far it is, and what to do about it.</summary>
    /// <param name="isDistanceShown">The number.</param>
    /// <param name="isPlateShown">The advice.</param>
    protected void ShowDistance(bool isDistanceShown, bool isPlateShown)
    {
        lbDist?.Value = $"{Distance}\u00a0{Localizer.Get(LocKeys.metersShort)}";
        pDist?.SetActive(isDistanceShown);
        lbOutOfRange?.Value = Localizer.Get(
            MapLocationController.S is { IsGPSLocationMode: true } ? LocKeys.mainWindowOutOfRangeWithInfo : LocKeys.mainWindowOutOfRangeText);
        pTooFar?.SetActive(isPlateShown);
    }

    protected void UpdateLayout() => Owner.RecursiveUpdateLayout();

    /// <summary>Lists what the thing may bring now.</summary>
    protected static void ShowPossibleRewards(RewardDataList? rewards, string title, string info) =>
        WindowManager.S.PushWindowOnce<ChestInfoWindow>(new ChestInfoWindow.WindowArgs
        {
            Rewards = rewards == null ? null : [.. rewards.ItemsList.Where(Server.S.Logic.IsAvailableResource)],
            Title = title,
            Info = info,
        });

    protected static void ShowPossibleRewards(RewardDataList? rewards, LocKey title) =>
        ShowPossibleRewards(rewards, Localizer.Get(title), Localizer.Get(LocKeys.possibleRewards));

    /// <summary>Shows a team that the rules have made.</summary>
    /// <returns>The team and its power.</returns>
    protected static (BattleCreatureDesc[] Team, float Power) ShowTeam(GeneratedEnemyData[]? generated, BattleTeamView teamView, Text lbPowerValue)
    {
        var team = (generated ?? []).ToBattleTeam();
        float power = team.Sum(x => x.CurrentBattlePower);
        lbPowerValue.Value = $"{power:0}";
        teamView.Init(team, canUpgrade: false, processCreaturesUnavailableForGladiatorArena: false);
        return (team, power);
    }

    /// <summary>Does what a video has to be watched for; VIPs need none.</summary>
    /// <param name="action">What the player wants.</param>
    /// <param name="afterVideo">The same, once a video was watched.</param>
    protected static async Task DoForVideoAsync(Func<Task> action, Func<Task> afterVideo)
    {
        if (GameManager.S.IsVIPModeActive())
        {
            await action();
            return;
        }

        bool isConnected = GameManager.HasConnectionToInternet();
        if (!IsVideoReady || !isConnected)
        {
            if (!isConnected)
                AnalyticsController.TrackEvent(MetricaKeys.noConnectionForVideoAds);
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText, LocKeys.ui_btClose);
            return;
        }

        if (await AdsManager.ShowVideoAdAsync(AdVideoType.RewardedLimited, AdSource.AdMob) == AdStatusTypes.SHOWN)
            await afterVideo();
    }

    /// <summary>Whether what needs a video can be offered: VIPs need none.</summary>
    protected static bool CanOfferVideo() => IsVideoReady || GameManager.S.IsVIPModeActive();
}
