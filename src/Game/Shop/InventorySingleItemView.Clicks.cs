using System.Globalization;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <content>A cell of the bag: a click uses the item, makes a pet the player's companion, or offers more for a video.</content>
public sealed partial class InventorySingleItemView
{
    private const string EmptyFrame = "slot";

    [NotCopied]
    private InventoryItemViewModel? viewModel;

    public void SetData(InventoryItemViewModel data)
    {
        onClick = null;
        isClickable = false;
        viewModel = data.Data == null ? null : data;
        SetCounterBgType(isBrightColor: false);
        if (data.Data is { } item)
        {
            InitSingle(item.defaultIcon, data.Count, useXSymbol: false);
            SetFrame(item);
            SetupDialog(item.LocName, item.LocDesc);
            IsSelectedItem(data.IsSelected);
        }
        else
        {
            InitEmpty();
            frame.Skin = EmptyFrame;
        }

        SetGlowVisible(false);
    }

    private async Task DoClickAsync()
    {
        if (viewModel is not { Data: { } item } cell)
            await AskAsync();
        else if (cell.Count > 0 && item.resType.CanUseConsumableItem())
            await UseAsync(item);
        else if (cell.Count == 0 && item.addFromVideo > 0 && Client.S.Profile.IsRewardedVideoAvailable())
            await OfferVideoAsync(item);
        else if (item.resType.IsPetItem())
            await ChoosePetAsync(item);
        else
            await AskAsync();
    }

    private Task<DialogResultType> AskAsync(LocKey? secondButton = null)
    {
        var picture = customInventoryIcon?.Icon ?? icon;
        var options = new ModalDialogOptions { FirstButtonColor = ButtonColor.Blue, SecondButtonColor = ButtonColor.Orange, HeaderText = "", IconColor = picture.Color };
        var shown = new DialogIcon(picture.Src);
        return secondButton is { } second
            ? DialogOverlay.S.ShowModalDialogAsync(shown, locName, locDesc, LocKeys.ui_btClose, second, options)
            : picture.Src.Length > 0
                ? DialogOverlay.S.ShowModalDialogAsync(shown, locName, locDesc, LocKeys.ui_btClose, options)
                : DialogOverlay.S.ShowModalDialogAsync(locName, locDesc, LocKeys.ui_btClose, options);
    }

    private static async Task UseAsync(ResourceParameters item)
    {
        if (!item.resType.IsPetEggItem())
        {
            await StateManager.S.ConsumeItemAsync(item.resType, isConsumableItemController: false);
            return;
        }

        string? refusal = null;
        if (!TopPanelOverlay.IsPlayerLevelAvailableForIncubation())
            refusal = string.Format(CultureInfo.InvariantCulture, Localizer.Get(LocKeys.petIncubationLevelAvailable), TopPanelOverlay.MinLevelForIncubation);
        else if (StaticData.S.ConsumableItems.GetValueOrDefault(item.resType)?.Get<PetEggItemData>() is { } egg
            && (ClientProfile.S.Collection.Pets.Any(x => x.DataRef == egg.PetId) || !Client.S.Profile.IsIncubationAvailable()))
            refusal = Localizer.Get(LocKeys.petIncubationActiveTypePet);
        if (refusal != null)
            await DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(item.defaultIcon), item.LocName, $"{refusal}\n\n{item.LocDesc}", LocKeys.ui_btClose);
        else if (ClientProfile.S.Base.LastIncubationEggTypeId != null)
            await DialogOverlay.S.ShowModalDialogAsync(item.resType, LocKeys.ui_btClose);
        else
            await StateManager.S.ConsumeItemAsync(item.resType, isConsumableItemController: false);
    }

    private async Task OfferVideoAsync(ResourceParameters item)
    {
        if (await AskAsync(LocKeys.ui_btVideo) != DialogResultType.SecondButton
            || await AdsManager.ShowVideoAdAsync(AdVideoType.RewardedLimited, AdSource.AdMob) != AdStatusTypes.SHOWN)
            return;
        var reward = new RewardInfo { Type = item.resType.ToRewardType(), Amount = item.addFromVideo };
        await Client.S.Profile.ApplyBonusRewardsAsync(new RewardList(RewardSourceType.VideoBonus) { Rewards = [reward] }, useVideo: true);
    }

    private async Task ChoosePetAsync(ResourceParameters item)
    {
        var pet = StaticData.S.Pets.Values.First(x => x.PetType == item.resType);
        if (ClientProfile.S.Base.PetId == pet.DataId)
            await DialogOverlay.S.ShowModalDialogAsync(new DialogIcon(item.defaultIcon), item.LocName, item.LocDesc, LocKeys.ui_btClose);
        else if (await AskAsync(LocKeys.ui_btReplace) == DialogResultType.SecondButton)
            await Client.S.Profile.ActivatePet(pet.DataId);
    }
}
