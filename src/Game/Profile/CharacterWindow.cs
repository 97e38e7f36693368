using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>The player, the characters he can be, and his pets; whoever it is about stands behind the window. Without a character nobody leaves it.</summary>
public sealed partial class CharacterWindow : Popup3DWindow, IGameEventQueueBlocker, ITutorialHintProvider
{
    private readonly SceneObject pAreaLeft;
    private readonly SceneObject pAreaRight;
    private readonly UIButtonTab btChooseCharacter;
    private readonly UIButtonTab btCurrentChar;
    private readonly UIButtonTab btPets;
    private readonly SceneObject btChangeName;
    private readonly Control btClose;
    private readonly SceneObject pTutorialArrow;
    private readonly ChooseCharacterWindow pChooseCharacterWindow;
    private readonly CurrentCharacterWindow pCurrentCharacterWindow;
    private readonly ChoosePetWindow pPetChooseWindow;
    private readonly SceneObject pSchoolLabel;
    private readonly Text lbSchoolName;
    private readonly SceneObject pCharacterName;
    private readonly Text lbCharacterName;

    /// <summary>Holds an icon for each element, of its name.</summary>
    private readonly SceneObject elemetsTypeViews;

    private readonly Control btHire;
    private readonly SceneObject pProfile;

    private CharacterWindowMode viewMode;

    public enum CharacterWindowMode
    {
        CharacterConfig = 0,
        PlayerProfile = 1,
        PetProfile = 2,
    }

    public override bool ShowTopPanel => true;

    /// <summary>A choice is being applied.</summary>
    public bool IsEventBlocked => isWaiting;

    private static ProfileBase Player => ClientProfile.S.Base;

    private static bool isNewCharacterConfig => Player.CharacterDataRef == null;

    private WindowArgs OpenedWith => Args<WindowArgs>() ?? new WindowArgs { Mode = CharacterWindowMode.CharacterConfig };

    public HintDisplayData? GetTutorialHint() => TutorialHintType.NewCharacterConfig.IsCompleted()
        ? null
        : new HintDisplayData(btHire, TutorialHintType.NewCharacterConfig, 0, TutorialOverlay.HintSide.Top, 0, ShowMentor: false, CompleteOnShow: false);

    public void OnScrollLeftClick() => Browse(isForward: false);

    public void OnScrollRightClick() => Browse(isForward: true);

    public void OnChooseCharacterClick() => TrySetMode(CharacterWindowMode.CharacterConfig);

    public void OnCurrentCharacterClick() => TrySetMode(CharacterWindowMode.PlayerProfile);

    public void OnPetClick() => TrySetMode(CharacterWindowMode.PetProfile);

    public void OnChangeNameClick()
    {
        if (!TutorialManager.TutorialActive)
            WindowManager.S.PushWindowOnce<ChangeNicknameWindow>(new ChangeNicknameWindow.WindowArgs { CanCancel = true });
    }

    public override void OnCloseClick()
    {
        if (isNewCharacterConfig)
        {
            WindowManager.S.ShowOverlay<TooltipOverlay>()?.ShowTooltipByLocKey(btClose.Rect, LocKeys.attentionTitle, LocKeys.needChooseCharacterInfo);
            return;
        }

        Track(MetricaKeys.characterWindowWasClosed);
        base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        SetBackground(CharacterPreviewArea.S?.Owner);
        isWaiting = false;
        pTutorialArrow.SetActive(false);
        SetWindowMode(OpenedWith.Mode == CharacterWindowMode.PlayerProfile && isNewCharacterConfig ? CharacterWindowMode.CharacterConfig : OpenedWith.Mode);
        Track(MetricaKeys.characterWindowWasOpened);
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        CharacterPreviewArea.S?.Hide();
        CharacterPetPreviewArea.S?.Hide();
        base.OnBeforeHide();
    }

    private void TrySetMode(CharacterWindowMode mode)
    {
        if (!TutorialManager.TutorialActive)
            SetWindowMode(mode);
    }

    private void SetWindowMode(CharacterWindowMode mode)
    {
        if (mode == CharacterWindowMode.PlayerProfile && OpenedWith.Profile == null)
        {
            Log.LogError("Profile is null");
            return;
        }

        viewMode = mode;
        bool isProfile = mode == CharacterWindowMode.PlayerProfile, isPet = mode == CharacterWindowMode.PetProfile;
        btChooseCharacter.Highlight(mode == CharacterWindowMode.CharacterConfig);
        btCurrentChar.Highlight(isProfile);
        btPets.Highlight(isPet);
        pProfile.SetActive(!isNewCharacterConfig);
        pAreaLeft.SetActive(!isProfile);
        pAreaRight.SetActive(!isProfile);
        pSchoolLabel.SetActive(!isPet);
        pCharacterName.SetActive(isProfile);
        btChangeName.SetActive(isProfile);
        pChooseCharacterWindow.Owner.SetActive(mode == CharacterWindowMode.CharacterConfig);
        pCurrentCharacterWindow.Owner.SetActive(isProfile);
        pPetChooseWindow.Owner.SetActive(isPet);
        ShowStage();
        UpdatePage();
        UpdateCharacterName();
    }

    private void ShowStage()
    {
        CharacterPreviewArea.S?.Hide();
        CharacterPetPreviewArea.S?.Hide();
        switch (viewMode)
        {
            case CharacterWindowMode.PetProfile:
                CharacterPetPreviewArea.S?.Show(Player.PetId);
                break;
            case CharacterWindowMode.PlayerProfile:
                CharacterPreviewArea.S?.ShowOne(OpenedWith.Profile!.CharacterDataRef ?? 0);
                break;
            default:
                CharacterPreviewArea.S?.Show(Player.CharacterDataRef ?? StaticData.S.Characters.Keys.First());
                break;
        }
    }

    private void UpdatePage()
    {
        if (viewMode == CharacterWindowMode.PetProfile)
            pPetChooseWindow.UpdatePetChoosePanel();
        else if (viewMode == CharacterWindowMode.PlayerProfile)
            pCurrentCharacterWindow.UpdateChars(OpenedWith);
        else
            pChooseCharacterWindow.UpdateChooseMode();
    }

    private void UpdateCharacterName()
    {
        var element = CharacterPreviewArea.S?.GetCurrentCharacterData()?.ElementsType ?? CharacterElementsType.None;
        string school = element.ToString();
        foreach (var icon in elemetsTypeViews.Node.Children)
            icon.Owner.SetActive(icon.Owner.Name == school);
        lbSchoolName.Owner.SetActive(element != CharacterElementsType.None);
        lbSchoolName.Value = element == CharacterElementsType.None ? "" : Localizer.Get(new LocKey($"Character/MagicSchool/{school}"));
        lbCharacterName.Value = FormatUtils.Plain(Player.Nickname ?? "");
        Owner.RecursiveUpdateLayout();
    }

    private void Browse(bool isForward)
    {
        if (viewMode == CharacterWindowMode.PlayerProfile)
            return;
        if (viewMode == CharacterWindowMode.PetProfile)
            Move(CharacterPetPreviewArea.S);
        else
            Move(CharacterPreviewArea.S);
        UpdatePage();
        UpdateCharacterName();

        void Move<TArea, TView>(CarouselPreviewArea<TArea, TView>? area)
            where TArea : CarouselPreviewArea<TArea, TView>
            where TView : Component
        {
            if (isForward)
                area?.ShowNext();
            else
                area?.ShowPrev();
        }
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress)) == 0)
            return;
        UpdatePage();
        UpdateCharacterName();
    }

    private void Track(MetricaKey key) => AnalyticsController.TrackEvent(
        key, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.windowMode, OpenedWith.Mode));

    public sealed class WindowArgs : BaseWindowArgs
    {
        public CharacterWindowMode Mode { get; set; }

        /// <summary>Whom the profile is about.</summary>
        public ProfileShortInfo? Profile { get; set; }
    }
}
