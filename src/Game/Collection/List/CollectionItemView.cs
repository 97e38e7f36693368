/*
 * Draws one creature cell of a list and passes taps on it to the list's handler. SetData stores
 * the view model, draws the frame, fills in the texts when there is both a species and a record,
 * and ends with UpdateState. UpdateState can also be called alone to refresh badges, locks and
 * visibility from the stored data. Many child elements are optional, so one class serves layouts
 * that lack some of them.
 */
using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>One creature in a list: how far it has come, and whether there is something to do for it.</summary>
public class CollectionItemView : ScrollableItem, IListRowItemView<CollectionCreatureViewModel>, ITutorialCloneable
{
    private readonly SceneObject? pGlow;
    private readonly CreatureFrameView creatureFrameView;
    private readonly Text lbCreatureLevel;
    private readonly SceneObject levelView;
    private readonly SceneObject? pTypeIconAndPower;
    private readonly Image? typeIcon;
    private readonly Text? lbPower;
    private readonly SceneObject? unvailableIcon;
    private readonly SceneObject? pCounter;
    private readonly Text? lbCount;
    private readonly Text? lbDev;
    private readonly Text? lbNextLevelCount;
    private readonly Bar? barCount;
    private readonly SceneObject? arrow;
    private readonly BadgeView? badge;
    private readonly SceneObject? pLocked;
    private readonly Text? lbLocked;
    private readonly SceneObject? pSelection;
    private readonly SceneObject? check;

    /// <summary>Asks for a creature while the place is free.</summary>
    private readonly SceneObject? pEmpty;

    private readonly StarsView pStars;

    [NotCopied]
    public Action<IListRowItemView<CollectionCreatureViewModel>>? OnItemClick { private get; set; }

    /// <summary>The list that drags on it move.</summary>
    [NotCopied]
    public ScrollView? ScrollRect { private get; set; }

    [NotCopied]
    public CollectionCreatureViewModel? CollectionData { get; private set; }

    /// <summary>The gladiators have beaten it.</summary>
    public bool IsUnavailable { get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    private static ClientProfileController Operations => Client.S.Profile;

    public virtual void SetData(CollectionCreatureViewModel collectionData)
    {
        CollectionData = collectionData;
        var (species, info) = (collectionData.Data, collectionData.Info);
        // Without a record the cell is never unavailable, so an empty team place keeps its normal
        // look.
        IsUnavailable = collectionData.ProcessCreaturesUnavailableForGladiatorArena && info != null
            && ClientProfile.S.Progress.IsCreatureUnavailableForGladiatorArena(info.DataRef);
        // Only ShowCounter turns the arrow on, and it may not run for the new data, so a reused
        // cell would keep the arrow of its previous creature.
        arrow?.SetActive(false);
        var state = collectionData.CollectionState;
        creatureFrameView.SetCreature(
            species?.Rarity ?? CreatureRarityType.Common,
            species == null ? null : GlobalSettings.S.LoadParameters(species)?.View.avatarImage,
            state,
            useGrayFilter: state == CreatureCollectionState.NotCollected);
        // When this is skipped the old texts stay in place; UpdateState hides their parents,
        // because a cell without a record isn't in the collected state.
        if (species != null && info != null)
            Fill(species, info);
        pEmpty?.SetActive(info == null);
        unvailableIcon?.SetActive(IsUnavailable);
        SetGlowVisible(collectionData.GlowVisible);
        UpdateState();
    }

    /// <summary>What depends on the player's other things.</summary>
    public virtual void UpdateState()
    {
        // Before the first SetData there is nothing to draw, so an early refresh is harmless.
        if (CollectionData is not { } data)
            return;
        bool isCollected = data.CollectionState == CreatureCollectionState.Collected;
        badge?.UpdateView(data.Info is { } info && (App.BadgeController.NeedCreaturePanelBadge(info)
            || App.BadgeController.NeedCreatureAbilityBadge(info) || App.BadgeController.NeedCreatureStarRatingBadge(info)));
        pTypeIconAndPower?.SetActive(isCollected);
        pCounter?.SetActive(isCollected);
        levelView.SetActive(isCollected);
        pStars.Owner.SetActive(isCollected);
        // The mark covers both team members and beaten creatures, and appears only while the arena
        // is available; the check inside is dropped for the beaten ones.
        pSelection?.SetActive((data.IsTeamMate || IsUnavailable) && TopPanelOverlay.IsArenaAvailable());
        check?.SetActive(!IsUnavailable);
        // Collected implies that a record exists, since the state falls back to Unknown without
        // one; that is why Info is read without a null check. Layouts without a lock skip the
        // upgrade check altogether.
        bool isLocked = isCollected && pLocked != null
            && Operations.CheckCreatureUpgrade(data.Info!.DataRef, out _, out _) == CreatureUpgradeStatus.PlayerNeedLevel;
        pLocked?.SetActive(isLocked);
        if (isLocked)
            lbLocked?.Value = $"{Localizer.Get(LocKeys.levelShort)} {data.Data!.NeedLevel}";
    }

    public void SetGlowVisible(bool v) => pGlow?.SetActive(v);

    public void SetCounterVisible(bool v) => pCounter?.SetActive(v);

    /// <summary>For a button on the cell.</summary>
    public void ShowInfoWindow()
    {
        if (CollectionData != null)
            WindowManager.S.GetWindow<CollectionWindowBase>()?.ShowInfoWindow(CollectionData);
    }

    /// <summary>A press on the copy is one on the cell itself.</summary>
    public virtual void AfterObjectCloned(Component source)
    {
        // The copy passes itself to the handler when tapped, so it needs the data as well as the
        // handler. Nothing is redrawn here.
        var cell = (CollectionItemView)source;
        (OnItemClick, CollectionData) = (cell.OnItemClick, cell.CollectionData);
    }

    protected override void OnClick(PointerData data) => OnItemClick?.Invoke(this);

    /// <summary>
    /// The glow follows the finger: release, leaving the cell or starting a drag each end it, so
    /// that scrolling the list doesn't leave a cell lit.
    /// </summary>
    protected override void OnPressed(PointerData data) => SetGlowVisible(true);

    protected override void OnRelease(PointerData data) => SetGlowVisible(false);

    protected override void OnMoveOut(PointerData data) => SetGlowVisible(false);

    protected override void OnStartDrag(PointerData data) => SetGlowVisible(false);

    private void Fill(CreatureData species, CollectedCreatureInfo info)
    {
        lbCreatureLevel.Value = $"{info.Level}";
        pStars.Show(info.Stars);
        typeIcon?.Src = UIGlobals.S.GetCreatureTypeInfo(species.CreatureType).icon;
        // Reads the power from the stored view model, so SetData must assign CollectionData before
        // it calls Fill.
        lbPower?.Value = CollectionData!.BattlePower.ToString(CultureInfo.InvariantCulture);
        if (pCounter != null)
            ShowCounter(species, info);
    }

    /// <summary>
    /// Shows the progress towards the next level as count, slash and needed count. At the highest
    /// level both numbers are hidden and the slash gives way to the word for maximum.
    /// </summary>
    private void ShowCounter(CreatureData species, CollectedCreatureInfo info)
    {
        int next = info.CalcNextLevelCount(StaticData.S, species);
        bool isHighest = Operations.CheckCreatureUpgrade(info.DataRef, out _, out _) == CreatureUpgradeStatus.AlreadyMaxLevel;
        // Having exactly the needed count is enough: 10 of 10 turns on the arrow and the active
        // bar colour, 9 of 10 doesn't. Price and player level play no part here.
        bool isEnough = !isHighest && info.Count >= next;
        lbCount?.Owner.SetActive(!isHighest);
        lbNextLevelCount?.Owner.SetActive(!isHighest);
        lbCount?.Value = $"{info.Count}";
        lbNextLevelCount?.Value = $"{next}";
        lbDev?.Value = isHighest ? Localizer.Get(LocKeys.maximum) : "/";
        // The cast keeps the fraction: 3 of 10 fills the bar to 0.3, where whole-number division
        // would give 0.
        barCount?.Value = isHighest ? 1 : (float)info.Count / next;
        barCount?.Color = isEnough ? UIGlobals.S.upgradeBarActive : UIGlobals.S.upgradeBarNormal;
        arrow?.SetActive(isEnough);
    }
}
