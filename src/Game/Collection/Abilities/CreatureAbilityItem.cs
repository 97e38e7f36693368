using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>An ability with what it does, and with the way to its next level where that is offered.</summary>
public sealed class CreatureAbilityItem : Component
{
    private readonly Image icon;
    private readonly Control iconBg;
    private readonly UIAnimation? iconAnim;
    private readonly Text lbName;
    private readonly Text lbDesc;
    private readonly Text lbLevel;
    private readonly Text lbNextLevel;
    private readonly SceneObject imgLock;
    private readonly SceneObject pUpgrade;
    private readonly SceneObject upgradeItems;
    private readonly ButtonPlace btUpgrade;
    private readonly string activeSkin = "";
    private readonly string passiveSkin = "";

    /// <summary>Of what the next level adds, while the player can pay for it and while he can't.</summary>
    private readonly Color statsIncreaseColor = Color.White;

    private readonly Color disabledStatsIncreaseColor = Color.White;

    [NotCopied]
    private ICreatureInfoModel model;

    private CreatureAbilityType type;

    [NotCopied]
    private CreatureAbilityData abilityData;

    [NotCopied]
    private readonly OneAtATime upgrade = new();

    [NotCopied]
    private AbilityUpgradeStatus? upgradeStatus;

    /// <param name="model">Of a species that has such an ability.</param>
    /// <param name="type">Which one it shows.</param>
    public void Init(ICreatureInfoModel model, CreatureAbilityType type)
    {
        (this.model, this.type, abilityData) = (model, type, model.Data.GetAbility(type)!);
        icon.Src = AbilityIcons.Of(model, type);
        lbName.Value = abilityData.LocName;
        UpdateView();
    }

    public void UpdateView()
    {
        int level = model.GetAbility(type)?.Level ?? abilityData.BaseLevel;
        bool isCollected = model.CollectionState == CreatureCollectionState.Collected;
        iconBg.Skin = type == CreatureAbilityType.Ultimate ? activeSkin : passiveSkin;
        lbLevel.Owner.SetActive(level >= 1);
        lbLevel.Value = FormatLevel(level);
        upgradeStatus = model.EnableUpgrades && isCollected ? model.CheckAbilityUpgrade(type) : null;
        bool isOffered = upgradeStatus is { UpgradePriceLevel: not null, Result: var result }
            && (result & (AbilityUpgradeStatus.ResultType.AlreadyMaxLevel | AbilityUpgradeStatus.ResultType.CreatureLevelRequired)) == 0;
        bool canPay = isOffered && upgradeStatus!.IsEnoughResources();
        pUpgrade.SetActive(isOffered);
        if (isOffered)
        {
            AbilityPrice.Show(upgradeItems, upgradeStatus!.UpgradePriceLevel!.Resources);
            btUpgrade.Interactable = canPay;
            lbNextLevel.Value = FormatLevel(level + 1);
        }

        lbDesc.Value = new AbilityDescription(model, abilityData, level).Write(
            isOffered ? AbilityDescription.GainStyle.Added : AbilityDescription.GainStyle.None, canPay ? statsIncreaseColor : disabledStatsIncreaseColor);
        bool isLocked = level == 0 && isCollected;
        imgLock.SetActive(isLocked);
        icon.Gray = isLocked ? 1 : 0;
        Owner.RecursiveUpdateLayout();
    }

    public void OnUpgradeClick()
    {
        if (model.EnableUpgrades && upgradeStatus is { CanUpgrade: true })
            upgrade.RunAsync(x => btUpgrade.Interactable = x, UpgradeAsync).RunInParrallel(configureAwait: true);
    }

    public void OnUnavailableUpgradeClick() => AbilityPrice.TellMissing(upgradeStatus);

    private static string FormatLevel(int level) => $"{Localizer.Get(LocKeys.levelShort)} {level}";

    private async Task<bool> UpgradeAsync()
    {
        if (!await model.UpgradeAbilityAsync(type))
            return false;
        iconAnim?.Play();
        return true;
    }
}
