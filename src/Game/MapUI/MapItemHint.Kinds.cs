using OrvikClient.Arena;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <content>What each kind of thing has over it.</content>
public sealed partial class MapItemHint
{
    private readonly Image image;
    private readonly Image contractImage;
    private readonly SceneObject pLevel;
    private readonly SceneObject lvlBg;
    private readonly Image marker;
    private readonly SceneObject pResources;
    private readonly Image resourceIcon;
    private readonly Text resourceLabel;
    private readonly SceneObject pLocked;
    private readonly SceneObject pVideoAd;
    private readonly SceneObject pTextRight;
    private readonly Text lbTextRight;
    private readonly SceneObject pTextCenter;
    private readonly Text lbTextCenter;
    private bool hasSomethingToShow;

    private static bool IsSelected => MapPlaceManager.S is { HasSelection: true };

    private static UIGlobals Looks => UIGlobals.S;

    /// <summary>Everything begins hidden, so that no kind sees what another one has left.</summary>
    private void Show(MapItemInfo? info)
    {
        foreach (var part in new[] { image.Owner, contractImage.Owner, pLevel, lvlBg, marker.Owner, pResources, pLocked, pVideoAd, pTextRight, pTextCenter })
            part.SetActive(false);
        (hasSomethingToShow, isOnlyName) = (true, info is MapPointOfInterestInfo);
        switch (info)
        {
            case MapCreatureInfo creature:
                ShowCreature(creature.Mode);
                break;
            case MapDuelistInfo duelist:
                ShowMarker(Looks.duelistIcon, withPlate: true);
                ShowText(pTextRight, lbTextRight, FormatUtils.Plain(DataProtection.Decrypt(duelist.BattleData?.BaseBattleData?.Nickname) ?? ""));
                break;
            case MapBossInfo:
                image.Src = Looks.bossHintIcon;
                image.Owner.SetActive(true);
                break;
            case MapContractGiverInfo giver:
                ShowContractGiver(giver.GeneratedContractUID);
                break;
            case MapContractDeliveryReceiverInfo:
                ShowContract(Looks.contractDeliveryReceiverHintIcon);
                break;
            case MapChestInfo { IsOpened: true } chest when !IsSelected:
                ShowTimeUntil(chest.FindGroup()?.FinishedAtUTC ?? 0);
                break;
            case MapPortalInfo portal when !IsSelected:
                ShowName(StaticData.S.Portals.GetValueOrDefault(portal.DataRef)?.LocName, isLocked: !TopPanelOverlay.IsMapLayersAvailable());
                break;
            case MapPointOfInterestInfo place:
                ShowPlace(place);
                break;
            case MapMineShaftInfo shaft:
                ShowMineShaft(shaft);
                break;
            case MapChestInfo or MapPortalInfo:
                break;
            default:
                hasSomethingToShow = false;
                break;
        }
    }

    private static void ShowText(SceneObject plate, Text label, string? text)
    {
        label.Value = text ?? "";
        plate.SetActive(label.Value.Length > 0);
    }

    /// <summary>The name of something closed stands beside its lock.</summary>
    private void ShowName(string? name, bool isLocked)
    {
        pLocked.SetActive(isLocked);
        if (isLocked)
            ShowText(pTextRight, lbTextRight, name);
        else
            ShowText(pTextCenter, lbTextCenter, name);
    }

    private void ShowMarker(string icon, bool withPlate)
    {
        marker.Src = icon;
        marker.Owner.SetActive(true);
        pLevel.SetActive(true);
        lvlBg.SetActive(withPlate);
    }

    private void ShowCreature(MapCreatureMode mode)
    {
        string? icon = mode switch
        {
            MapCreatureMode.Exorcism => Looks.exorcismCreatureIcon,
            MapCreatureMode.PowerMeter => Looks.powerMeterCreatureIcon,
            MapCreatureMode.ExorcismGlobalEvent => Looks.exorcismGlobalEventCreatureIcon,
            _ => null,
        };
        if (icon != null)
            ShowMarker(icon, withPlate: mode != MapCreatureMode.ExorcismGlobalEvent);
    }

    private void ShowContractGiver(string? uid)
    {
        if (string.IsNullOrEmpty(uid))
            return;
        var own = ClientProfile.S.Contracts.Contracts.FirstOrDefault();
        if (own?.ContractGiverInfo?.UID != uid)
            ShowContract(Looks.contractGiverHintIcon);
        else if (own.State == QuestState.Completed)
            ShowContract(Looks.contractDeliveryReceiverHintIcon);
    }

    private void ShowContract(string icon)
    {
        contractImage.Src = icon;
        contractImage.Owner.SetActive(true);
        scaleContractImage = true;
        ScaleContractImage();
    }

    private void ShowTimeUntil(long utcTicks)
    {
        bool isToCome = utcTicks > GameplayTime.UtcTicks;
        pTextCenter.SetActive(isToCome);
        renewTimeUTC = isToCome ? utcTicks : 0;
        if (isToCome)
            ShowTime();
    }

    private void ShowPlace(MapPointOfInterestInfo place)
    {
        if (StaticData.S.GetPOIData(place.Type, out bool isUnusedType, allowUnusedTypeProcessing: true) is not { } data)
            return;
        bool isLocked = !data.IsVisibleByLevel(ClientProfile.S.Progress.Level);
        bool isInCooldown = GameplayTime.UtcTicks < place.CooldownEndTimeUTC;
        if (isInCooldown && data.LogicalType == PointOfInterestLogicalType.ClickableItem)
            return;
        pLocked.SetActive(isLocked);
        if (isInCooldown)
        {
            ShowTimeUntil(place.CooldownEndTimeUTC);
            return;
        }

        bool isForVideo = !isLocked && data.LogicalType == PointOfInterestLogicalType.Chest
            && StaticData.S.Chests.GetValueOrDefault(data.EntityId) is { IsOpenForVideoAds: true };
        pVideoAd.SetActive(isForVideo);
        string kind = (isUnusedType ? StaticData.S.GetPOITypeLocName(place.Type) : null) ?? data.LocName;
        var town = Map3D.S?.Map;
        ShowText(pTextRight, lbTextRight, town?.FindName(place.GeoPosition) ?? (town?.FindStreet(place.GeoPosition) is { } street ? $"{kind}, {street}" : kind));
    }

    private void ShowMineShaft(MapMineShaftInfo shaft)
    {
        string? name = StaticData.S.MineShafts.GetValueOrDefault(shaft.DataRef)?.LocName;
        bool isOpen = TopPanelOverlay.IsArenaAvailable();
        if (isOpen && Server.S.Map.GetMineShaftState(shaft.GeneratedMineShaftUID) is { State: MineShaftStates.Active } state
            && StaticData.S.MineShafts.GetValueOrDefault(state.DataRef) is { Rewards.ItemsList: [var first, ..] } data
            && state.GetAvailableMiningPeriods(GameplayTime.UtcTicks, data) is > 0 and var periods)
        {
            resourceIcon.Src = GlobalSettings.S.FindParameters(first.Type)?.defaultIcon ?? resourceIcon.Src;
            resourceLabel.Value = $"{periods * data.GetPeriodAmount()}";
            pResources.SetActive(true);
            return;
        }

        ShowName(name, isLocked: !isOpen);
    }
}
