using OrvikClient.Collection;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>The player's team and what a battle against another player's is about; the opponent comes next.</summary>
public sealed class BattlePreviewWindow : PopupWindow, ILeadsToBattle
{
    private const int TeamSize = 3;

    private readonly UIHeader header;
    private readonly MyTeamView myTeamPreview;
    private readonly Button btAutoTeam;
    private readonly SceneObject pRewards;
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly SceneObject pDescription;
    private readonly Text lbDescription;
    private readonly ErrorHint pError;

    [NotCopied]
    private readonly OneAtATime working = new();

    [NotCopied]
    private readonly MyTeamViewModel myTeam = new();

    [NotCopied]
    private WindowArgs args = new();

    [NotCopied]
    private BattleDesc? battleDesc;

    [NotCopied]
    private BattleArenaModifierPresetData? battleModePreset;

    /// <summary>How often the team has changed, and with it who is an equal opponent.</summary>
    private int teamChanges;

    /// <summary>The changes that the present battle knows of.</summary>
    private int knownTeamChanges;

    [NotCopied]
    private Task<bool>? search;

    private BattleTeamType TeamType => args.BattleType.ToBattleTeamType();

    private bool CanEditTeam => ArenaWindow.IsTeamCanBeEdited(TeamType, null);

    /// <summary>The arena finds an opponent for every team; in the others he is there before.</summary>
    public static bool IsNeedGenerateNewBattleDesc(BattleType battleType) =>
        battleType is BattleType.Arena or BattleType.GladiatorArena or BattleType.ChaosDungeon;

    public void OnEditButtonClick()
    {
        pError.Hide();
        if (battleDesc != null && !CanEditTeam)
        {
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.warningChangeTeamLocked, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
            return;
        }

        WindowManager.S.PushWindowOnce<TeamEditingWindow>(new TeamEditingWindow.WindowArgs { BattleType = args.BattleType, OnAfterApplyClick = ApplyTeamEditingResult });
        Track(MetricaKeys.arenaTeamChanging, MetricaKeys.chaoticArenaTeamChanging);
    }

    public void OnAutoTeamClick()
    {
        if (!CanEditTeam)
            return;
        working.RunAsync(ApplyTeamAsync).RunInParrallel(configureAwait: true);
        Track(MetricaKeys.arenaAutoTeam, MetricaKeys.chaoticArenaAutoTeam);
    }

    public void OnContinueClick()
    {
        if (Client.S.Profile.GetTeamByType(TeamType)?.Count(x => x > 0) >= TeamSize)
            working.RunAsync(ContinueAsync).RunInParrallel(configureAwait: true);
        else
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.warningNeedTeamLocked, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        args = Args<WindowArgs>() ?? new WindowArgs { BattleType = BattleType.Arena };
        (battleDesc, knownTeamChanges, search) = (args.BattleDesc, teamChanges, null);
        header.SetText(args.Title);
        myTeamPreview.OnItemClick += MyTeamPreview_OnItemClick;
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        btAutoTeam.Owner.SetActive(CanEditTeam);
        pError.Hide();
        UpdateMyTeamPreview();
        bool hasRewards = args.BattleType != BattleType.MineShaftCapture;
        pRewards.SetActive(hasRewards);
        PossibleRewards.Show(hasRewards ? args.Rewards : null, itemsRoot, itemPrefab);
        ShowDescription();
        Owner.RecursiveUpdateLayout();
        Track(MetricaKeys.arenaOpenedWindow, MetricaKeys.chaoticArenaOpenedWindow);
    }

    protected override void OnBeforeHide()
    {
        pError.Hide();
        myTeamPreview.OnItemClick -= MyTeamPreview_OnItemClick;
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        base.OnBeforeHide();
    }

    /// <summary>An empty place asks to be filled.</summary>
    private void MyTeamPreview_OnItemClick(IDynamicScrollViewItemEx row, object? tapped)
    {
        if (tapped is CollectionItemView { CollectionData.Info: null })
            OnEditButtonClick();
        else
            MyTeamView.ShowTapped(row, tapped);
    }

    /// <summary>The chaos dungeon's rules change at their time, and leave the player without a team. Whoever was choosing one begins anew.</summary>
    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & ProfileUpdateFlags.Arena) == 0 || args.BattleType != BattleType.ChaosDungeon || ChaosDungeon.FindPreset() == battleModePreset)
            return;
        WindowManager.S.GetWindow<TeamEditingWindow>()?.OnCloseClick();
        teamChanges++;
        UpdateMyTeamPreview();
        ShowDescription();
        header.SetText(battleModePreset?.LocName ?? args.Title);
        Owner.RecursiveUpdateLayout();
    }

    private void ShowDescription()
    {
        battleModePreset = args.BattleType == BattleType.ChaosDungeon ? ChaosDungeon.FindPreset() : null;
        string? text = args.BattleType switch
        {
            BattleType.ChaosDungeon => battleModePreset == null ? null : ChaosDungeon.Describe(battleModePreset),
            BattleType.Arena => Localizer.Get(LocKeys.arenaCommonDescription),
            BattleType.MineShaftCapture => Localizer.Get(LocKeys.mineShaftCaptureBattleDescription),
            _ => null,
        };
        pDescription.SetActive(text != null);
        lbDescription.Value = text ?? "";
    }

    private void UpdateMyTeamPreview()
    {
        ArenaWindow.DoMyTeamFullUpdate(
            myTeam, Client.S.Profile.GetTeamByType(TeamType) ?? [], glowIsOn: false, processUnavailableForGladiatorArenaCreatures: false);
        myTeamPreview.UpdateItem(myTeam);
    }

    /// <summary>Nobody has to wait for the opponent before he goes on.</summary>
    private void ApplyTeamEditingResult(bool isTeamChanged)
    {
        if (isTeamChanged)
            FollowTeamAsync().RunInParrallel(configureAwait: true);
    }

    private async Task ApplyTeamAsync()
    {
        if (Client.S.Profile.AutoSelectBattleTeam(processCreaturesUnavailableForGladiatorArena: false, battleModePreset) is { } team)
        {
            ApplyTeamEditingResult(await Client.S.Profile.ApplyTeamByBattleTypeAsync(TeamType, team));
        }
        else if (args.BattleType == BattleType.ChaosDungeon)
        {
            pError.Show(LocKeys.teamEditingNotEnoughtCreaturesForChaosArena);
        }
    }

    /// <summary>The battle goes with the team that the player has now.</summary>
    private async Task FollowTeamAsync()
    {
        UpdateMyTeamPreview();
        teamChanges++;
        if (IsNeedGenerateNewBattleDesc(args.BattleType))
            await GenerateNewBattleDescAsync();
        else
            battleDesc?.UpdatePlayerTeam();
    }

    /// <summary>Without an opponent for this team the window stays, and the next press looks again.</summary>
    private async Task ContinueAsync()
    {
        bool isSearchNeeded = IsNeedGenerateNewBattleDesc(args.BattleType) && (battleDesc == null || knownTeamChanges != teamChanges);
        if (isSearchNeeded && !await GenerateNewBattleDescAsync())
            pError.Show(LocKeys.battlePreviewNobodyFound);
        else if (WindowManager.S.IsTopWindow(this))
            WindowManager.S.PushWindowOnce<OpponentsPreviewWindow>(new OpponentsPreviewWindow.WindowArgs
            {
                Battle = battleDesc!,
                AllowOpponentChanging = args.AllowOpponentChanging,
                OnOpponentChanged = x => battleDesc = x,
            });
    }

    /// <summary>There is one search at a time; whoever needs an opponent meanwhile waits for the same one.</summary>
    private Task<bool> GenerateNewBattleDescAsync() => search is { IsCompleted: false } ? search : search = SearchAsync(args);

    private async Task<bool> SearchAsync(WindowArgs wanted)
    {
        var type = wanted.BattleType;
        do
        {
            int changes = teamChanges;
            var found = await ArenaWindow.SearchBattleAsync(firstTime: true, type, type.ToBattleArenaModeType(), blockInput: false);
            if (args != wanted)
                return false;
            if (found.battleData == null)
            {
                Log.LogError("Battle wasn't found!");
                return false;
            }

            (battleDesc, knownTeamChanges) = (found.battleData, changes);
        }
        while (knownTeamChanges != teamChanges);
        return true;
    }

    private void Track(MetricaKey arena, MetricaKey chaosDungeon)
    {
        if (args.BattleArenaModeType != BattleArenaModeType.GladiatorArena)
            AnalyticsController.TrackEvent(args.BattleArenaModeType == BattleArenaModeType.Arena ? arena : chaosDungeon);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        /// <summary>Ready to be read.</summary>
        public string Title { get; init; } = "";

        public BattleType BattleType { get; init; }

        public BattleArenaModeType BattleArenaModeType { get; init; }

        /// <summary>None when an opponent is still to be found.</summary>
        public BattleDesc? BattleDesc { get; init; }

        /// <summary>What a victory may bring.</summary>
        public RewardDataList? Rewards { get; init; }

        public bool AllowOpponentChanging { get; init; }
    }
}
