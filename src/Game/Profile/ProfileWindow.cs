using OrvikClient.Collection;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>Another player: who he is, what he is good at, and his team.</summary>
public sealed class ProfileWindow : PopupWindow
{
    private readonly Text lbName;
    private readonly CharacterAvatarAndLevel pCharacterAvatarAndLevel;
    private readonly SceneObject pMagicSchool;
    private readonly Text lbMagicSchoolName;
    private readonly SceneObject playerImprItemsRoot;
    private readonly Text lbImprovementTitle;
    private readonly Text lbImprovementInfo;

    /// <summary>Holds the places of the team.</summary>
    private readonly SceneObject itemsRoot;

    [NotCopied]
    private PlayerImprovementItem? currentPlayerImprItem;

    private List<PlayerImprovementItem> Improvements => playerImprItemsRoot.GetComponentsInChildren<PlayerImprovementItem>();

    protected override void OnAwake()
    {
        base.OnAwake();
        Improvements.ForEach(x => x.OnItemClick += Item_OnItemClick);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        UpdateView(NeededArgs<WindowArgs>().Profile ?? new ProfileShortInfo());
    }

    private static void OnClick(IListRowItemView<CollectionCreatureViewModel> place)
    {
        var creature = ((CollectionItemView)place).CollectionData!;
        WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(
            new CreatureInfoPopupWindow.WindowArgs { Model = new PlayerCreatureInfoModel(creature.Data!, creature.Info) });
    }

    private void UpdateView(ProfileShortInfo profile)
    {
        var character = StaticData.S.Characters.GetValueOrDefault(profile.CharacterDataRef ?? 0);
        lbName.Value = FormatUtils.Plain(profile.Nickname);
        pCharacterAvatarAndLevel.SetAvatar(character?.DataId);
        pCharacterAvatarAndLevel.SetLevel($"{profile.Level}");
        pCharacterAvatarAndLevel.ProgressbarFillAmount(1);
        pMagicSchool.SetActive(character != null);
        lbMagicSchoolName.Value = character?.LocName ?? "";
        UpdateImprovements(profile);
        UpdateMyTeamItems(profile.TeamData);
    }

    /// <summary>They are shown as they would be for everybody, whatever his character brings along.</summary>
    private void UpdateImprovements(ProfileShortInfo profile)
    {
        var common = StaticData.S.Settings.DefaultCharacterParams;
        foreach (var item in Improvements)
        {
            item.Init(
                item.PlayerImprType switch
                {
                    PlayerImprovementType.Damage => profile.Damage_Upgrade + common.BaseDamage,
                    PlayerImprovementType.TimeSec => profile.Catching_Time_Upgrade + common.CatchingTimeBonus,
                    _ => profile.Catching_Distance_Upgrade + common.CatchingDistance,
                },
                isBonus: false);
        }

        currentPlayerImprItem?.ToggleSelection(false);
        currentPlayerImprItem = null;
        Item_OnItemClick(Improvements[0]);
    }

    private void UpdateMyTeamItems(CollectedCreatureInfo?[] team)
    {
        var places = itemsRoot.GetComponentsInChildren<CollectionItemView>(includeInactive: true);
        for (int i = 0; i < places.Count; i++)
        {
            var info = team.ElementAtOrDefault(i);
            var species = StaticData.S.Creatures.GetValueOrDefault(info?.DataRef ?? 0);
            places[i].SetData(species == null ? new CollectionCreatureViewModel() : new CollectionCreatureViewModel { Info = info, Data = species });
            places[i].OnItemClick = species == null ? null : OnClick;
        }
    }

    private void Item_OnItemClick(PlayerImprovementItem item)
    {
        if (item == currentPlayerImprItem)
            return;
        currentPlayerImprItem?.ToggleSelection(false);
        item.ToggleSelection(true);
        currentPlayerImprItem = item;
        if (Array.Find(UIGlobals.S.playerImprovementInfoTexts, x => x.playerImprType == item.PlayerImprType) is not { } text)
            return;
        lbImprovementTitle.Value = Localizer.Get(text.infoTitle);
        lbImprovementInfo.Value = Localizer.Get(text.infoText);
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public ProfileShortInfo? Profile { get; set; }
    }
}
