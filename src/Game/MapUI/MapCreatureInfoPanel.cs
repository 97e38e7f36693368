using OrvikClient.App;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A creature on the map: what the player has to know before he catches it, and the ways to do so.</summary>
public sealed partial class MapCreatureInfoPanel : MapInfoPanel
{
    private readonly SceneObject pTimer;
    private readonly Text lbTimer;
    private readonly SceneObject pCatch;
    private readonly SceneObject? pNotInCollection;
    private readonly SceneObject pAutoCatching;
    private readonly SceneObject pAutoCatchingProbability;
    private readonly Text lbAutoCatchingProbability;
    private readonly SceneObject pExorcism;
    private readonly Text lbExorcismAmuletCounter;
    private readonly Text lbPowerCount;
    private readonly Text lbClassificatorsAndElementals;
    private readonly SceneObject btCatch;
    private readonly CreatureWeaknessPanel2? weaknessPanel2;

    private MapCreatureMode creatureMode;

    [NotCopied]
    private CreatureParams creature;

    private static CatchParameters Rules => GlobalSettings.S.CatchParameters;

    private bool IsExorcism => creatureMode is MapCreatureMode.Exorcism or MapCreatureMode.ExorcismGlobalEvent;

    /// <summary>None when the player has never met the species.</summary>
    private CollectedCreatureInfo? Collected => ClientProfile.S.Collection.GetCreature(creature.Data.DataId);

    private CreatureMapView? View => SelectedPlace?.GetView<CreatureMapView>();

    public void Show(MapCreatureMode creatureMode, CreatureParams creature, int distance)
    {
        (this.creatureMode, this.creature, IsAutoCatchingStarted) = (creatureMode, creature, false);
        Open(distance);
        UpdateView();
        StopListening();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += UpdateVideoAdsButtons;
        ShowHints();
        if (TutorialManager.TutorialActive)
            AnalyticsController.TrackEvent(TutorialManager.IsFirstCatch ? MetricaKeys.tut1stCreatureClick : MetricaKeys.tut2ndCreatureClick);
    }

    /// <summary>Its kinds and elements, in the player's language.</summary>
    public static string DescribeKinds(CreatureData data)
    {
        var kinds = data.CreatureClassifications.Select(x => Localizer.Get(LocCategory.CreatureClassifications, x.ToString()));
        var elements = data.CreatureElementals.Select(x => Localizer.Get(LocCategory.CreatureElementals, x.ToString()));
        return string.Join(", ", kinds.Concat(elements).Select(x => x?.Get(EntityLocType.Name)).Where(x => !x.IsNullOrEmpty()));
    }

    public void UpdateView()
    {
        var data = creature.Data;
        bool isInRange = IsInRange, isFree = TutorialManager.TutorialCompleted;
        ShowHeader(data.Rarity, data.LocName);
        pTimer.SetActive(isFree);
        lbTimer.Value = FormatCatchTime();
        lbPowerCount.Value = FormatUtils.FormatCurrency(data.GetBattlePower(data.BaseLevel, data.BaseStars, 1, 1, 1));
        lbClassificatorsAndElementals.Value = isFree ? DescribeKinds(data) : "";
        lbClassificatorsAndElementals.Owner.SetActive(lbClassificatorsAndElementals.Value.Length > 0);
        if (IsExorcism)
            weaknessPanel2?.Owner.SetActive(false);
        else
            weaknessPanel2?.UpdateView(creature);
        pNotInCollection?.SetActive(!IsExorcism && Collected is not { CollectionState: CreatureCollectionState.Collected });

        int level = data.GetAutoCatchingLevel(Collected?.CaughtByHandCount ?? 0);
        pAutoCatchingProbability.SetActive(level > 0);
        lbAutoCatchingProbability.Value = level > 0 ? $"{GetAutoCatchingProbability(level)}%" : "";
        pCatch.SetActive(isInRange);
        btCatch.SetActive(isInRange && !IsExorcism);
        pAutoCatching.SetActive(isInRange && isFree && !IsExorcism);
        pAutoCatching.GetComponent<Control>()!.Gray = level > 0 ? 0 : 1;
        pExorcism.SetActive(isInRange && IsExorcism && TopPanelOverlay.IsExorcismAvailable());
        int amulets = ClientProfile.S.GetResource(ResourceType.ExorcismAmulet);
        lbExorcismAmuletCounter.Value = $"{amulets}";
        lbExorcismAmuletCounter.Color = amulets < 1 ? new Color(1, 0, 0) : Color.White;
        ShowDistance(isDistanceShown: isFree && !isInRange, isPlateShown: !isInRange);
        UpdateVideoAdsButtons();
        UpdateLayout();
    }

    /// <summary>The avatar comes and stands beside the creature.</summary>
    public override void OnAfterZoomIn()
    {
        if (!TutorialManager.TutorialActive && IsInRange && View is { } view)
            CharacterViewController.S?.DoLocalInstantMovementAndRotation(view.GetAddObjectPosition(), SelectedPlace!.WorldPos, showCharacter: true);
    }

    public override void OnBeforeZoomOut() => CharacterViewController.S?.UpdateVisibility();

    public override void OnBeforeClose()
    {
        StopListening();
        base.OnBeforeClose();
    }

    private int GetAutoCatchingProbability(int level) =>
        StaticData.S.CreatureRarities.GetValueOrDefault(creature.Data.Rarity)?.AutoCatchingProbability.ElementAtOrDefault(level - 1) ?? 0;

    private string FormatCatchTime()
    {
        string seconds = Localizer.Get(LocKeys.secondsShort);
        if (IsExorcism)
            return $"{Rules.CalcExorcismTimeSec(Client.S.Profile.CalcExorcismTimeBonus()):00}\u00a0{seconds}";
        float additional = Client.S.Profile.CalcAdditionalCatchingTime();
        int time = creatureMode == MapCreatureMode.PowerMeter
            ? Rules.CalcPowerMeterCatchTimeSec(Distance, additional)
            : Rules.CalcCatchTimeSec(Distance, additional);
        string more = FindAmuletTime(GetCurrentCatchType()) is > 0 and var amulet ? FormatUtils.Colored("3fa61c", $" +{amulet:0}") : "";
        return $"{time:00}{more}\u00a0{seconds}";
    }

    private void ShowHints()
    {
        if (pAutoCatching.ActiveSelf && !TutorialHintType2.AutoCatchingInfo.IsCompleted() && Collected is { } known
            && creature.Data.IsAutoCatchingAvailable(known.CaughtByHandCount))
        {
            TutorialOverlay.S.ShowHintFor(
                pAutoCatching.GetComponent<Control>()!, Localizer.Get(LocKeys.autoCatchingInfoHint), TutorialOverlay.HintSide.Top, 0, TutorialHintType2.AutoCatchingInfo, completeOnShow: true);
        }
        else if (GetCurrentCatchType() == CatchType.PowerMeter && !TutorialHintType2.NewCatchingInfo.IsCompleted())
        {
            TutorialOverlay.S.ShowTutorialMessage(
                LocKeys.newCatchingInfoHint, TutorialOverlay.MessageType.Dialog, showMentor: false, offsetType: TutorialOverlay.OffsetType.NewCatchingInfo);
            TutorialHintType2.NewCatchingInfo.MakeCompleted();
        }
    }

    private void StopListening()
    {
        if (Client.S?.GameEvents is not { } events)
            return;
        events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        events.OnSecondsTick -= UpdateVideoAdsButtons;
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Collection | ProfileUpdateFlags.Progress)) != 0)
            UpdateView();
        else if (changes.HasFlag(ProfileUpdateFlags.Items))
            UpdateVideoAdsButtons();
    }
}
