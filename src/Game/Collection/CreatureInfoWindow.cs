using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.Photo;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>
/// One species of the player with all he can do for it. The living creature stands behind the window; below it is one of four pages: its values
/// and the way to its next level, its abilities, its stars, and what a spare one can be traded for.
/// </summary>
public sealed partial class CreatureInfoWindow : Popup3DWindow, IGameEventQueueBlocker, ITutorialHintProvider
{
    private readonly UIRarityHeader rarityHeader;
    private readonly CreatureTypeText lbCreatureType;
    private readonly Text lbClassificatorsAndElementals;
    private readonly SceneObject pDesc;
    private readonly Text lbNameDesc;
    private readonly Text lbDesc;
    private readonly SceneObject lbTamingInfoDescription;
    private readonly Text lbStory;
    private readonly UIButtonTab btCreature;
    private readonly UIButtonTab btAbilities;
    private readonly UIButtonTab btStarRating;
    private readonly UIButtonTab btExchange;
    private readonly SceneObject creatureItems;
    private readonly SceneObject starRatingItems;
    private readonly SceneObject exchangeItems;
    private readonly RectNode pAbilities;
    private readonly CreatureAbilityIcon abilityIconTemplate;
    private readonly CreatureUpgradeAbilityWindow creatureUpgradeAbilityWindow;
    private readonly SceneObject btPhoto;

    [NotCopied]
    private readonly List<CreatureAbilityIcon> abilities = new(3);

    [NotCopied]
    private ICreatureInfoModel model;

    [NotCopied]
    private CancellationTokenSource cts = new();

    private CreatureInfoWindowMode windowMode;

    public enum CreatureInfoWindowMode
    {
        Creature = 0,
        Abilities = 1,
        StarRating = 2,
        Exchange = 3,
    }

    public override bool ShowTopPanel => true;

    public override Camera? Camera3d => CreaturePreviewArea.S?.MainCamera;

    /// <summary>The player watches his creature grow.</summary>
    public bool IsEventBlocked => exchange.IsBusy;

    private CreatureData Species => model.Data;

    private bool IsCollected => model.CollectionState == CreatureCollectionState.Collected;

    public HintDisplayData? GetTutorialHint() =>
        !TutorialHintType.CreatureInfoTame.IsCompleted() && upgradeStatus.CanUpgradeNow()
            ? new HintDisplayData(btUpgrade, TutorialHintType.CreatureInfoTame, 0, TutorialOverlay.HintSide.Top, 0, ShowMentor: true, CompleteOnShow: false)
            : null;

    public void SetCreaturePage() => ChangeMode(CreatureInfoWindowMode.Creature);

    /// <summary>Begins with an ability that can grow.</summary>
    public void SetAbilitiesPage()
    {
        TutorialHintType.CreatureInfoParameters.MakeCompleted();

        // The basic one has no price: it grows by itself.
        var byPromise = abilities.Select(x => x.Type)
            .OrderByDescending(x => model.CheckAbilityUpgrade(x) is { UpgradePriceLevel: not null } status ? status.CanUpgrade ? 2 : 1 : 0);
        ShowAbilityUpgradeWindow(model, byPromise.First());
    }

    public void SetStarRatingPage() => OpenFromLevel(
        CreatureInfoWindowMode.StarRating, btStarRating, LocKeys.btStarRating, Settings.CreaturesStarRatingIncreaseMinPlayerLevel,
        LocKeys.creatureStarRatingIncreaseNotCollected, LocKeys.creatureStarRatingInsufficientPlayerLevel);

    public void SetExchangePage() => OpenFromLevel(
        CreatureInfoWindowMode.Exchange, btExchange, LocKeys.btExchange, Settings.CreaturesExchangeMinPlayerLevel,
        LocKeys.creaturesExchnageNotCollected, LocKeys.creaturesExchangeInsufficientPlayerLevel);

    /// <summary>Called by the icon of an ability.</summary>
    public void ShowAbilityUpgradeWindow(ICreatureInfoModel model, CreatureAbilityType type)
    {
        if (windowMode != CreatureInfoWindowMode.Abilities)
            ChangeMode(CreatureInfoWindowMode.Abilities);
        creatureUpgradeAbilityWindow.Init(model, type);
        foreach (var icon in abilities)
            icon.IsChosen = icon.Type == type;
    }

    public void OnPhotoClick() => WindowManager.S.PushWindowOnce<CreatureArWindow>(new CreatureArWindow.WindowArgs { Creature = model });

    public void OnHintClick()
    {
        lbNameDesc.Value = Species.LocName;
        pDesc.SetActive(!pDesc.ActiveSelf);
        pDesc.RecursiveUpdateLayout();
    }

    /// <summary>Any creature will do, best one that the player has.</summary>
    protected override void OnMadeAhead()
    {
        long? owned = ClientProfile.S.Collection.Creatures.FirstOrDefault(x => x.CollectionState == CreatureCollectionState.Collected)?.DataRef;
        Init(new PlayerCreatureInfoModel(StaticData.S.Creatures.GetValueOrDefault(owned ?? 0) ?? StaticData.S.Creatures.Values.First(), isUpgradesEnabled: true));
        ChangeMode(CreatureInfoWindowMode.Creature);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        TutorialOverlay.S.OnBeforeHintShow += OnBeforeHintShow;
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Init(NeededArgs<WindowArgs>().Model);
        if (CreaturePreviewArea.S is { } stage)
        {
            SetBackground(stage.Owner);
            stage.Show(Species);
        }

        ChangeMode(CreatureInfoWindowMode.Creature);
    }

    protected override void OnBeforeHide()
    {
        TutorialHintType.CreatureInfoView.MakeCompleted();
        cts.Cancel();
        TutorialOverlay.S?.OnBeforeHintShow -= OnBeforeHintShow;
        TutorialOverlay.S?.Clear();
        TopPanelOverlay.S?.SetEnergyView();
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        CreaturePreviewArea.S?.Hide();
        base.OnBeforeHide();
    }

    protected override void OnAddedToCache()
    {
        cts = new CancellationTokenSource();
        ForgetAbilities();
        base.OnAddedToCache();
    }

    protected override void OnLanguageChanged() => ShowSpecies();

    private void Init(ICreatureInfoModel shown)
    {
        model = shown;
        ShowSpecies();
        ForgetAbilities();
        foreach (var type in Enum.GetValues<CreatureAbilityType>().Where(x => IsCollected && model.HasAbility(x)))
        {
            var icon = abilityIconTemplate.Instantiate(pAbilities);
            icon.Owner.SetActive(true);
            icon.Init(model, type, this);
            abilities.Add(icon);
        }

        starRatingIncreaseItem.Init(model);
        creatureExchangeItem.Init(model);
        ForgetShown();
    }

    private void ForgetAbilities()
    {
        foreach (var icon in abilities)
            icon.Owner.Destroy();
        abilities.Clear();
    }

    private void ShowSpecies()
    {
        rarityHeader.SetView(Species.Rarity);
        rarityHeader.SetText(Species.LocName);
        string kinds = MapCreatureInfoPanel.DescribeKinds(Species);
        lbClassificatorsAndElementals.Value = kinds;
        lbCreatureType.CreatureType = Species.CreatureType;
        if (kinds.Length > 0)
            lbCreatureType.Text!.Value += ",";
        lbDesc.Value = lbStory.Value = Species.LocDescription;
        lbTamingInfoDescription.SetActive(model.CollectionState == CreatureCollectionState.NotCollected);
        pDesc.SetActive(false);
        btPhoto.SetActive(IsCollected);
    }

    private void ChangeMode(CreatureInfoWindowMode mode)
    {
        windowMode = mode;
        creatureItems.SetActive(mode == CreatureInfoWindowMode.Creature);
        starRatingItems.SetActive(mode == CreatureInfoWindowMode.StarRating);
        exchangeItems.SetActive(mode == CreatureInfoWindowMode.Exchange);
        creatureUpgradeAbilityWindow.Owner.SetActive(mode == CreatureInfoWindowMode.Abilities);
        foreach (var icon in abilities)
            icon.IsChosen = false;
        btCreature.Highlight(mode == CreatureInfoWindowMode.Creature);
        btAbilities.Highlight(mode == CreatureInfoWindowMode.Abilities);
        btStarRating.Highlight(mode == CreatureInfoWindowMode.StarRating);
        btExchange.Highlight(mode == CreatureInfoWindowMode.Exchange);
        btAbilities.Owner.SetActive(abilities.Count > 0);
        btStarRating.Owner.SetActive(IsCollected);
        btExchange.Owner.SetActive(IsCollected);
        if (mode == CreatureInfoWindowMode.StarRating)
            AnalyticsController.TrackEvent(MetricaKeys.creaturesWindowStarRatingMode);
        else if (mode == CreatureInfoWindowMode.Exchange)
            AnalyticsController.TrackEvent(MetricaKeys.creaturesWindowExchangeMode);
        UpdateState();
    }

    /// <summary>Some pages are for players with experience, and for creatures that they have.</summary>
    private void OpenFromLevel(CreatureInfoWindowMode mode, UIButtonTab tab, LocKey title, int minLevel, LocKey notCollected, LocKey insufficientLevel)
    {
        bool isHad = model.EnableUpgrades && !upgradeStatus.HasFlag(CreatureUpgradeStatus.CreatureNotCollected);
        if (isHad && ClientProfile.S.Progress.Level >= minLevel)
            ChangeMode(mode);
        else
            WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(tab.Rect, title, isHad ? insufficientLevel : notCollected, LocTag.Level.To(minLevel));
    }

    private void OnBeforeHintShow(TutorialOverlay.HintShowEventArgs args)
    {
        if (args.HintType == TutorialHintType.CreatureInfoTame && !btUpgrade.Owner.ActiveInHierarchy)
            args.Cancel = true;
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Collection | ProfileUpdateFlags.Progress)) == 0)
            return;
        bool wasCollected = IsCollected;
        model.AfterProfileUpdated();
        if (IsCollected == wasCollected)
        {
            UpdateState();
        }
        else
        {
            Init(model);
            ChangeMode(CreatureInfoWindowMode.Creature);
        }

        SoftTutorialHints.S?.UpdateAutoHint();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ICreatureInfoModel Model { get; init; }
    }
}
