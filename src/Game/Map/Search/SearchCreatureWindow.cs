using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Lets the player choose a creature to look for. He can do so a few times; then he waits, or watches a video.</summary>
public sealed class SearchCreatureWindow : PopupWindow
{
    private readonly int cellsAmount = 9;
    private readonly SceneObject pChoose;
    private readonly SceneObject pSearchingTimer;
    private readonly Text lbSearchingTimer;
    private readonly Text lbAttemptsText;
    private readonly Text lbAttemptsInTimer;
    private readonly Color newAttemptsInColor;
    private readonly RectNode itemsRoot;
    private readonly CreatureSearchGridItem creatureGridItemTemplate;
    private readonly UIButtonWithText btFreeSearching;
    private readonly SceneObject btSearchingForVideo;

    [NotCopied]
    private readonly List<CreatureSearchGridItem> items = new(9);

    [NotCopied]
    private readonly OneAtATime searching = new();

    [NotCopied]
    private CreatureSearchGridItem? selectedCreatureItem;

    private float searchCreatureTimerSec;

    public CreatureSearchGridItem? SelectedCreatureItem
    {
        get => selectedCreatureItem;
        private set
        {
            selectedCreatureItem = value;
            btFreeSearching.Interactable = value != null;
            foreach (var item in items)
                item.ToggleSelection(item == value);
        }
    }

    private static ProfileItems Player => ClientProfile.S.Items;

    private static bool IsVideoAvailable => AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob);

    public void OnSearchButtonClick() => searching.RunAsync(SearchAsync).RunInParrallel(configureAwait: true);

    public void OnViewAdsClick() => searching.RunAsync(WatchAsync).RunInParrallel(configureAwait: true);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        while (items.Count < cellsAmount)
        {
            items.Add(creatureGridItemTemplate.Instantiate(itemsRoot));
            items[^1].Owner.SetActive(true);
            items[^1].OnItemClick += x => SelectedCreatureItem = x;
        }

        SelectedCreatureItem = null;
        ShowNearby(FindNearby());
        searchCreatureTimerSec = Args<WindowArgs>()?.SearchCreatureTimerSec ?? 0;
        UpdateState();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        AnalyticsController.TrackEvent(MetricaKeys.creatureSearchWindowOpen);
        Owner.RecursiveUpdateLayout();
    }

    protected override void OnBeforeHide()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        }

        base.OnBeforeHide();
    }

    private static CreatureForSearch[] FindNearby() => MapPlaceManager.S?.GetCreaturesForSearch(out _) ?? [];

    private string Label(LocKey key) => FormatUtils.Colored(newAttemptsInColor, Localizer.Get(key));

    private void ShowNearby(CreatureForSearch[] nearby)
    {
        long? chosen = SelectedCreatureItem?.Creature?.Id;
        for (int i = 0; i < items.Count; i++)
            items[i].Init(nearby.ElementAtOrDefault(i));
        SelectedCreatureItem = items.Find(x => x.Creature != null && x.Creature.Id == chosen);
    }

    private void UpdateState()
    {
        bool isSearching = searchCreatureTimerSec > 0, hasAttempts = Player.FreeSearchingAttempts > 0;
        foreach (var item in items)
            item.ToggleMarker(isSearching && item.Creature != null && item.Creature.Id == MapPlaceManager.S?.CurrentCreatureForSearch?.Id);
        pChoose.SetActive(!isSearching);
        pSearchingTimer.SetActive(isSearching);
        lbSearchingTimer.Value = FormatUtils.FormatTimerMMSS(searchCreatureTimerSec);
        lbAttemptsText.Value = $"{Label(LocKeys.searchCreatureAttemptsIsLeft)} {Player.FreeSearchingAttempts}";
        btFreeSearching.Owner.SetActive(hasAttempts);
        btSearchingForVideo.SetActive(!hasAttempts && IsVideoAvailable);
        lbAttemptsInTimer.Owner.SetActive(!hasAttempts && Player.NextSearchingAttemptsTimeUTC > 0);
        float wait = (float)GameplayTime.SecondsUntil(Player.NextSearchingAttemptsTimeUTC);
        lbAttemptsInTimer.Value = $"{Label(LocKeys.searchCreatureNewAttemptsIn)} {FormatUtils.FormatTimerDynamicShort(wait)}";
    }

    private async Task SearchAsync()
    {
        if (SelectedCreatureItem?.Creature is not { } chosen || !await Client.S.Profile.TryUseSearchingAttempt())
            return;
        MapPlaceManager.S.SetCreatureForSearch(chosen);
        OnCloseClick();
    }

    private async Task WatchAsync()
    {
        if (!IsVideoAvailable)
        {
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoVideoAdsTitle, LocKeys.dlgNoVideoAdsText, LocKeys.ui_btClose);
            OnCloseClick();
        }
        else if (await AdsManager.ShowVideoAdAsync(AdVideoType.RewardedUnlimited, AdSource.AdMob) == AdStatusTypes.SHOWN)
        {
            await Client.S.Profile.RestoreSearchingAttemptsWithAds();
            UpdateState();
        }
    }

    private void GameEvents_OnSecondsTick()
    {
        searchCreatureTimerSec--;

        // Nobody spends an attempt on a creature that has gone meanwhile.
        var nearby = FindNearby();
        if (!nearby.Select(x => x.Id).SequenceEqual(items.Select(x => x.Creature?.Id ?? 0).Where(x => x != 0)))
            ShowNearby(nearby);
        if (MapPlaceManager.S?.CurrentCreatureForSearch == null)
            searchCreatureTimerSec = 0;
        UpdateState();
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Items))
            UpdateState();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>Seconds left of the search that runs; below 0 when none does.</summary>
        public float SearchCreatureTimerSec { get; set; }
    }
}
