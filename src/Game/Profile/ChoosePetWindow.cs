using OrvikClient.Data;
using OrvikClient.Eggs;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Profile;

/// <summary>The page of the character window about the player's pets and those he can still hatch.</summary>
public sealed class ChoosePetWindow : Component
{
    private static readonly LogCat Log = new("UI");

    private readonly SceneObject btPetHire;
    private readonly SceneObject pPetHired;
    private readonly Control pPetUnavailable;
    private readonly SceneObject locked;
    private readonly SceneObject pIncubatePet;
    private readonly Text lbPetName;
    private readonly Text lbAbilityName;
    private readonly Text pAbilityDescription;
    private readonly Image abilityIcon;
    private readonly Text lbUnavailable;

    /// <summary>The player has an egg of this pet, but another one is in the nest.</summary>
    private bool isIncubationBusyHintNeeded;

    private static PetData? Shown => CharacterPetPreviewArea.S?.GetCurrentPetData();

    public void UpdatePetChoosePanel()
    {
        if (Shown is not { } pet)
            return;
        ShowAbility(pet);
        var player = ClientProfile.S.Base;
        bool isOwned = Client.S.Profile.IsPetUnlock(pet.DataId), isActive = player.PetId == pet.DataId;
        bool hasEgg = !isOwned && CountEggs(pet) > 0, isNestBusy = player.LastIncubationEggTypeId != null;
        bool canIncubate = hasEgg && !isNestBusy && Client.S.Profile.IsIncubationAvailable();
        locked.SetActive(!isOwned);
        pPetHired.SetActive(isOwned && isActive);
        btPetHire.SetActive(isOwned && !isActive);
        pIncubatePet.SetActive(canIncubate);
        pPetUnavailable.Owner.SetActive(!isOwned && !canIncubate);
        isIncubationBusyHintNeeded = hasEgg && isNestBusy;
        lbUnavailable.Value = Localizer.Get(hasEgg && !canIncubate ? LocKeys.characterWindowIncubatePet : LocKeys.characterWindowUnavailableText);
    }

    public void OnHirePetClick()
    {
        if (Shown is not { } pet)
            return;
        Client.S.Profile.ActivatePet(pet.DataId).RunInParrallel(configureAwait: true);
        CharacterPetPreviewArea.S.PlayHireAnimation();
    }

    public void OnPetIncubate() => WindowManager.S.PushWindowOnce<IncubatorWindow>(
        new IncubatorWindow.WindowArgs { OnClosed = () => TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Map) });

    /// <summary>Tells more about the pet, or where to look for it.</summary>
    public void OnPetHintClick()
    {
        if (Shown is not { } pet)
            return;
        if (Client.S.Profile.IsPetUnlock(pet.DataId) || CountEggs(pet) > 0)
            Tell(GlobalSettings.S.LoadPetViewParameters(pet)?.PetIcon, pet.LocPetName, pet.LocPetDescription);
        else if (EggOf(pet) is { } egg && GlobalSettings.S.LoadParameters(egg.Resource) is { } looks)
            Tell(looks.defaultIcon, looks.LocName, pet.LocWhereFindDesc);
        else
            Log.LogError($"There is no Egg data for pet id{pet.DataId}");
    }

    public void OnPetUnavailable()
    {
        if (isIncubationBusyHintNeeded)
            TutorialOverlay.S.ShowHintFor(pPetUnavailable, Localizer.Get(LocKeys.petIncubationActiveEgg), TutorialOverlay.HintSide.Top);
    }

    private static void Tell(string? icon, string title, string text) =>
        DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(icon ?? ""), title, text, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    private static ConsumableItemData? EggOf(PetData pet) => StaticData.S.GetConsumableItemDataByPetid(pet.DataId);

    private static int CountEggs(PetData pet) => EggOf(pet) is { } egg ? ClientProfile.S.GetResource(egg.Resource) : 0;

    private void ShowAbility(PetData pet)
    {
        lbPetName.Value = pet.LocPetName;
        lbAbilityName.Value = pet.AbilityLocName;
        pAbilityDescription.Value = pet.AbilityLocDescription;
        if (GlobalSettings.S.LoadPetViewParameters(pet)?.bBasicAbility.AbilityIcon is { } icon)
            abilityIcon.Src = icon;
        else
            Log.LogError($"There is no ability icon for pet id: {pet.DataId}");
    }
}
