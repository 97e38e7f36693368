using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>The page of the character window about whom the player could be.</summary>
public sealed class ChooseCharacterWindow : Component
{
    private readonly SceneObject btHire;
    private readonly SceneObject pHired;
    private readonly SceneObject pUnavailable;
    private readonly SceneObject locked;
    private readonly UIBuyButtonPlace btUnlock;
    private readonly Text lbAbilityName;
    private readonly Text pAbilityDescription;
    private readonly Image abilityIcon;

    private ResourceType resourceType;
    private int resourceAmount;
    private bool isNotEnoughtResources;

    private CharacterWindow CharacterWindow => Node.GetComponentInParent<CharacterWindow>()!;

    /// <summary>Shows the one that stands in the middle.</summary>
    public void UpdateChooseMode()
    {
        TopPanelOverlay.S?.UpdateCharacterAvatar();
        if (CharacterPreviewArea.S?.GetCurrentCharacterData() is not { } character)
            return;
        lbAbilityName.Value = character.LocName;
        pAbilityDescription.Value = character.LocAbilityDesc;
        abilityIcon.Sprite = GlobalSettings.S.LoadCharacterAbilityIcon(character.CharacterAbilityIconName);
        var player = ClientProfile.S.Base;
        bool isOpen = character.Unlock == null || player.UnlockedCharacters.Contains(character.DataId);
        bool isHired = isOpen && player.CharacterDataRef == character.DataId;
        pUnavailable.SetActive(character.IsUnavailable);
        pHired.SetActive(isHired && !character.IsUnavailable);
        btHire.SetActive(isOpen && !isHired && !character.IsUnavailable);
        locked.SetActive(!isOpen || character.IsUnavailable);
        btUnlock.Owner.SetActive(!isOpen && !character.IsUnavailable);
        if (btUnlock.Owner.ActiveSelf)
            ShowPrice(character);
        if (player.CharacterDataRef != null)
            TutorialHintType.NewCharacterConfig.MakeCompleted();
    }

    public void OnUnlockClick()
    {
        if (isNotEnoughtResources)
            GameManager.S.ShowNeedResourcesDialogAsync(resourceType, resourceAmount).RunInParrallel(configureAwait: true);
        else
            CharacterWindow.UnlockCharacter().RunInParrallel(configureAwait: true);
    }

    public void OnConfirmClick()
    {
        CharacterPreviewArea.S?.PlayHiringAnimation();
        CharacterWindow.ConfirmAsync().RunInParrallel(configureAwait: true);
    }

    private void ShowPrice(CharacterData character)
    {
        var status = Client.S.Profile.CheckCharacterUnlock(character.DataId, out resourceType, out resourceAmount);
        isNotEnoughtResources = status.HasFlag(CharacterUnlockStatus.NotEnoughCurrency);
        (btUnlock.Currency, btUnlock.ResourceType, btUnlock.Cost) = (PriceType.Resource, resourceType, resourceAmount);
        btUnlock.Interactable = status.CanUnlockNow();
    }
}
