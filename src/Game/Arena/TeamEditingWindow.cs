using OrvikClient.App;
using OrvikClient.Collection;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>
/// Puts the team for a battle together, the strongest creatures first. It works on a copy: the team changes when the player is done with it.
/// </summary>
public sealed class TeamEditingWindow : CollectionWindowBase, ILeadsToBattle
{
    private readonly MyTeamView myTeamView;
    private readonly CollectionHeaderRowView headerView;
    private readonly ErrorHint pError;
    private readonly ScrollView scroll;
    private readonly SceneObject pOpponent;
    private readonly Text lbOpponentPower;
    private readonly UIButtonWithText btCancel;
    private readonly UIButtonWithText btContinue;
    private readonly LocalizationInfo[] localization = [];

    [NotCopied]
    private readonly OneAtATime applying = new();

    [NotCopied]
    private readonly MyTeamViewModel myTeamModel = new();

    /// <summary>The species in each place, 0 where it is free.</summary>
    [NotCopied]
    private long[] currentTeam = [];

    [NotCopied]
    private BattleArenaModifierPresetData? battleModePreset;

    /// <summary>The species that may fight.</summary>
    [NotCopied]
    private Dictionary<long, CreatureData> availableCreatures = [];

    [NotCopied]
    private WindowArgs args = new();

    /// <summary>What the team is for.</summary>
    public enum WindowType
    {
        Arena = 0,
        Campaign = 1,
        Amulet = 2,
        Duel = 3,
        BossBattle = 4,
        GladiatorArena = 5,
    }

    public override bool ShowTopPanel => false;

    public override bool ShowButtonsPanel => false;

    protected override WindowStyle InternalWindowStyle => WindowStyle.BluredBackground | WindowStyle.ShowWithFrameDelay;

    private BattleTeamType TeamType => args.BattleType.ToBattleTeamType();

    /// <summary>Whoever was beaten in this row of battles can't fight again.</summary>
    private bool IsAmongGladiators => args.WindowType == WindowType.GladiatorArena;

    /// <summary>Has the player put his team together for a battle; false when he has changed his mind.</summary>
    public static async Task<bool> AskForTeamAsync(BattleType battleType, WindowType windowType, float opponentPower)
    {
        bool isApplied = false;
        await WindowManager.S.PushModalWindowAsync<TeamEditingWindow>(
            new WindowArgs { BattleType = battleType, WindowType = windowType, OpponentPower = opponentPower, OnAfterApplyClick = _ => isApplied = true });
        return isApplied;
    }

    /// <summary>Leads to a battle by way of the team that shall fight it.</summary>
    /// <param name="battle">With the enemy.</param>
    /// <param name="windowType">What the team is for.</param>
    /// <param name="back">For who turns back.</param>
    public static void Open(BattleDesc battle, WindowType windowType, Action back) => WindowManager.S.PushWindowOnce<TeamEditingWindow>(new WindowArgs
    {
        BattleType = battle.BattleType,
        WindowType = windowType,
        OpponentPower = battle.EnemyBattlePower,
        OnAfterApplyClick = _ =>
        {
            battle.UpdatePlayerTeam();
            StateManager.S.SwitchToBattleAsync(battle).RunInParrallel(configureAwait: true);
        },
        OnCancelClick = back,
    });

    public void OnAutoTeamClick()
    {
        if (Client.S.Profile.AutoSelectBattleTeam(IsAmongGladiators, battleModePreset) is { } team)
        {
            currentTeam = team;
            ShowTeam();
            if (args.BattleType == BattleType.GladiatorArena)
                AnalyticsController.TrackEvent(MetricaKeys.tournamentArenaAutoTeam);
        }
        else if (args.BattleType == BattleType.ChaosDungeon)
        {
            pError.Show(LocKeys.teamEditingNotEnoughtCreaturesForChaosArena);
        }
    }

    public void OnApplyClick()
    {
        if (!IsVisible)
            return;
        if (currentTeam.Length > 0 && currentTeam.All(x => x > 0 && !IsTired(x)))
            applying.RunAsync(ApplyTeamAsync).RunInParrallel(configureAwait: true);
        else
            DialogOverlay.S.ShowModalDialogAsync(
                LocKeys.attentionTitle, IsAmongGladiators ? LocKeys.warningGladiatorArenaNeedFullTeam : LocKeys.warningNeedFullTeam, LocKeys.ui_btClose)
                .RunInParrallel(configureAwait: true);
    }

    public void OnCloseClick()
    {
        if (!IsVisible || applying.IsBusy)
            return;
        var back = args.OnCancelClick;
        WindowManager.S.PopWindow(this);
        back?.Invoke();
    }

    protected override void DoOnAfterShow()
    {
        args = Args<WindowArgs>() ?? new WindowArgs { BattleType = BattleType.Arena };
        currentTeam = Client.S.Profile.GetTeamCloneByType(TeamType) ?? [];
        battleModePreset = TeamType == BattleTeamType.ChaosDungeon ? ChaosDungeon.FindPreset() : null;
        availableCreatures = StaticData.S.FilteredCreaturesByArenaModifier(battleModePreset).ToDictionary(x => x.DataId);
        if (Array.Find(localization, x => x.Type == args.WindowType) is { BtContinue.key: not null } captions)
        {
            btCancel.SetText($"@{captions.BtCancel.key}");
            btContinue.SetText($"@{captions.BtContinue.key}");
        }

        pOpponent.SetActive(args.OpponentPower > 0);
        lbOpponentPower.Value = $"{args.OpponentPower:0}";
        pError.Hide();
        myTeamView.OnItemClick += MyTeamView_OnItemClick;
        scroll.Vertical = FindAvailable().Any(x => !currentTeam.Contains(x.DataRef));
    }

    protected override void OnBeforeHide()
    {
        pError.Hide();
        myTeamView.OnItemClick -= MyTeamView_OnItemClick;
        base.OnBeforeHide();
    }

    protected override void OnAddedToCache()
    {
        (args, currentTeam, battleModePreset) = (new WindowArgs(), [], null);
        base.OnAddedToCache();
    }

    protected override bool CanShowInfoWindow(CollectionCreatureViewModel collectionData) => false;

    protected override ListBaseView? GetCustomItemTemplate(IListViewModel item) => null;

    protected override void DoFullUpdate()
    {
        for (int i = 0; i < currentTeam.Length; i++)
            currentTeam[i] = IsTired(currentTeam[i]) ? 0 : currentTeam[i];
        ShowTeamRow();
        int all = StaticData.S.Creatures.Values.Count(x => x is { AvailableToPlayer: true, CannotAddToCollection: false });
        headerView.UpdateItem(new HeaderViewModel { Title = $"{FindAvailable().Count()}/{all}" });
    }

    protected override CollectionCreatureViewModel[] GetItemsData() => [.. FindAvailable().Select(x => new CollectionCreatureViewModel
    {
        Data = availableCreatures[x.DataRef],
        Info = x,
        IsTeamMate = currentTeam.Contains(x.DataRef),
        ProcessCreaturesUnavailableForGladiatorArena = IsAmongGladiators,
    })];

    protected override IEnumerable<CollectionCreatureViewModel> ApplySorting(IEnumerable<CollectionCreatureViewModel> items) =>
        items.OrderByDescending(x => x.BattlePower).ThenBy(x => x.Data!.DataId);

    protected override void CreateRowsByOrder(CollectionCreatureViewModel[] items)
    {
        Rows.Add(new EmptyViewModel());
        base.CreateRowsByOrder(items);
    }

    protected override void DoOnItemClick(CollectionItemView itemView)
    {
        long species = itemView.CollectionData!.Info!.DataRef;
        int place = Array.IndexOf(currentTeam, species);
        if (itemView.IsUnavailable)
            Refuse(LocKeys.teamEditingUnavailable);
        else if (place >= 0)
            Set(place, 0);
        else if ((place = Array.IndexOf(currentTeam, 0)) >= 0)
            Set(place, species);
        else
            Refuse(LocKeys.teamEditingLocked);

        void Refuse(LocKey reason)
        {
            if (!Tween.IsRunning(itemView))
                itemView.Node.Punch(new Vector3(0, 0, 5), 0.5f, swings: 20).Unscaled();
            pError.Show(reason);
        }
    }

    private bool IsTired(long species) => IsAmongGladiators && ClientProfile.S.Progress.IsCreatureUnavailableForGladiatorArena(species);

    private IEnumerable<CollectedCreatureInfo> FindAvailable() => ClientProfile.S.Collection.Creatures
        .Where(x => x.CollectionState == CreatureCollectionState.Collected && availableCreatures.ContainsKey(x.DataRef));

    private void MyTeamView_OnItemClick(IDynamicScrollViewItemEx row, object? tapped)
    {
        if (tapped is CollectionItemView { CollectionData.Info: { } info } && Array.IndexOf(currentTeam, info.DataRef) is >= 0 and var place)
            Set(place, 0);
    }

    private void Set(int place, long species)
    {
        currentTeam[place] = species;
        ShowTeam();
    }

    /// <summary>The list stays as it is; only who is in the team is marked anew.</summary>
    private void ShowTeam()
    {
        ShowTeamRow();
        foreach (var item in RestItems)
            item.IsTeamMate = currentTeam.Contains(item.Info!.DataRef);
        foreach (var cell in DynamicScrollView.VisibleItems.OfType<CollectionItemsRowView>().SelectMany(x => x.Items))
            cell.UpdateState();
    }

    private void ShowTeamRow()
    {
        ArenaWindow.DoMyTeamFullUpdate(myTeamModel, currentTeam, glowIsOn: false, IsAmongGladiators);
        myTeamView.UpdateItem(myTeamModel);
    }

    private async Task ApplyTeamAsync()
    {
        bool isStored = await Client.S.Profile.ApplyTeamByBattleTypeAsync(TeamType, currentTeam);
        args.OnAfterApplyClick?.Invoke(isStored);
        WindowManager.S.PopWindow(this);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public WindowType WindowType { get; set; }

        public BattleType BattleType { get; set; }

        /// <summary>Shown beside the player's own; 0 when nobody in particular waits.</summary>
        public float OpponentPower { get; set; }

        /// <summary>The player is done; true when the rules have taken the team.</summary>
        public Action<bool>? OnAfterApplyClick { get; set; }

        /// <summary>The player has closed the window and left the team as it was.</summary>
        public Action? OnCancelClick { get; set; }
    }

    /// <summary>What the buttons say: <c>Arena ui_btBack TeamEditing/btDone</c>.</summary>
    private readonly struct LocalizationInfo
    {
        public LocalizationInfo(string text)
        {
            string[] parts = text.Split(' ');
            (Type, BtCancel, BtContinue) = (Enum.Parse<WindowType>(parts[0]), new LocKey(parts[1]), new LocKey(parts[2]));
        }

        public WindowType Type { get; }

        public LocKey BtCancel { get; }

        public LocKey BtContinue { get; }
    }
}
