using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>
/// All species there are: those that the player has, those he has only met, and those still to come, by the level at which they do.
/// </summary>
public sealed class CreaturesCollectionWindow : CollectionWindowBase, ITutorialHintProvider
{
    private const string OpenCounter = "collectionWindowOpen";

    private readonly ListHeaderView itemsHeaderSeparatorView;

    /// <summary>Levels of the player; unknown species come into sight by these steps.</summary>
    private readonly Range[] needLevelCategories = [];

    public HintDisplayData? GetTutorialHint()
    {
        if (TutorialHintType.CollectionCreature.IsCompleted())
            return null;
        if (!ClientProfile.S.Collection.Creatures.Any(x => x.CollectionState == CreatureCollectionState.Collected))
        {
            TutorialHintType.CollectionCreature.MakeCompleted();
            return null;
        }

        return FindHintTarget() is { } cell
            ? new HintDisplayData(cell, TutorialHintType.CollectionCreature, 0, TutorialOverlay.HintSide.Bottom, 0, ShowMentor: true, CompleteOnShow: false)
            : null;
    }

    protected override void OnMadeAhead() => MakeList();

    protected override void OnAfterShow()
    {
        Client.S.Profile.IncStatsCounter(OpenCounter);
        AnalyticsController.TrackEvent(
            MetricaKeys.collectionWindowOpen,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.amount, ClientProfile.S.Base.GetStatsCounter(OpenCounter)));
        TutorialHintType.MapCollection.MakeCompleted();
        TutorialOverlay.S.OnBeforeHintShow += OnBeforeHintShow;
        TutorialOverlay.S.OnHintsHidden += AllowScrolling;
        base.OnAfterShow();
    }

    protected override void OnBeforeHide()
    {
        TutorialOverlay.S?.OnBeforeHintShow -= OnBeforeHintShow;
        TutorialOverlay.S?.OnHintsHidden -= AllowScrolling;
        base.OnBeforeHide();
    }

    protected override void DoFullUpdate()
    {
    }

    protected override void DoOnItemClick(CollectionItemView itemView)
    {
    }

    protected override bool CanShowInfoWindow(CollectionCreatureViewModel collectionData) => collectionData.CollectionState != CreatureCollectionState.Unknown;

    protected override ListBaseView? GetCustomItemTemplate(IListViewModel item) => item is HeaderSeparatorViewModel ? itemsHeaderSeparatorView : null;

    protected override CollectionCreatureViewModel[] GetItemsData()
    {
        var operations = Client.S.Profile;
        return [.. FindSpecies().Select(x =>
        {
            var info = x.ToCreatureInfo();
            return new CollectionCreatureViewModel
            {
                Data = x,
                Info = info,
                IsTeamMate = operations.IsTeamMate(BattleTeamType.Arena, info),
                CanUpgradeNow = operations.CheckCreatureUpgrade(x.DataId, out _, out _) == CreatureUpgradeStatus.CanUpgrade,
            };
        })];
    }

    protected override void CreateRowsByOrder(CollectionCreatureViewModel[] items)
    {
        int collected = ClientProfile.S.Collection.Creatures.Count(x => x.CollectionState == CreatureCollectionState.Collected);
        Rows.Add(new HeaderViewModel { Title = $"{collected}/{FindSpecies().Count()}" });
        MakeRows(items.Where(x => x.CollectionState == CreatureCollectionState.Collected));
        AddSection(items.Where(x => x.CollectionState == CreatureCollectionState.NotCollected), Localizer.Get(LocKeys.collectionWindowCategoryNotCollected));
        AddUnknown([.. items.Where(x => x.CollectionState == CreatureCollectionState.Unknown)]);
        Rows.Add(new EmptyViewModel());
    }

    private static IEnumerable<CreatureData> FindSpecies() => StaticData.S.Creatures.Values.Where(x => x is { AvailableToPlayer: true, CannotAddToCollection: false });

    private void AddUnknown(CollectionCreatureViewModel[] unknown)
    {
        if (needLevelCategories.Length == 0)
            return;
        int playerLevel = ClientProfile.S.Progress.Level;
        int band = Array.FindIndex(needLevelCategories, x => x.IsInRange(playerLevel));
        int reach = band < 0 ? 0 : needLevelCategories[band].max;
        AddSection(unknown.Where(x => x.Data!.NeedLevel <= reach), Localizer.Get(LocKeys.collectionWindowCategoryUnknown));
        if (band < 0)
            return;
        foreach (var later in needLevelCategories.Skip(band + 1))
        {
            AddSection(
                unknown.Where(x => later.IsInRange(x.Data!.NeedLevel)),
                Localizer.Get(LocKeys.collectionWindowCategoryNeedLevel, LocTag.Level.To(later.min)));
        }
    }

    private void AddSection(IEnumerable<CollectionCreatureViewModel> items, string title)
    {
        CollectionCreatureViewModel[] listed = [.. items];
        if (listed.Length == 0)
            return;
        Rows.Add(new HeaderSeparatorViewModel { Title = title });
        MakeRows(listed);
    }

    /// <summary>The first creature in sight that can grow.</summary>
    private CollectionItemView? FindHintTarget() =>
        DynamicScrollView.VisibleItems.OrderBy(x => x.ItemIndex).OfType<CollectionItemsRowView>().FirstOrDefault()?.Items
            .FirstOrDefault(x => x.CollectionData is { CollectionState: CreatureCollectionState.Collected, CanUpgradeNow: true });

    private void OnBeforeHintShow(TutorialOverlay.HintShowEventArgs args)
    {
        if (args.HintType != TutorialHintType.CollectionCreature || TutorialHintType.CollectionCreature.IsCompleted())
            return;
        args.SrcObject = FindHintTarget();
        args.Cancel = args.SrcObject == null;
        if (!args.Cancel)
            DynamicScrollView.ScrollRect.Vertical = false;
    }

    private void AllowScrolling() => DynamicScrollView.ScrollRect.Vertical = true;
}
