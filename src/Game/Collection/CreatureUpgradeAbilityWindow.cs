using System.Globalization;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>The part of the window about a creature that raises one of its abilities: what it does now, what it will do, and what that costs.</summary>
public sealed class CreatureUpgradeAbilityWindow : Component
{
    private readonly Image icon;
    private readonly Control iconBg;
    private readonly UIAnimation iconAnim;
    private readonly Text lbName;
    private readonly Text lbTitle;
    private readonly Text lbCurrentLevel;
    private readonly Text lbCurrentDesc;
    private readonly SceneObject pNextAbility;
    private readonly Text lbNextLevel;
    private readonly Text lbNextDesc;
    private readonly Text lbReason;
    private readonly SceneObject pUpgrade;
    private readonly SceneObject upgradeItems;
    private readonly ButtonPlace btUpgrade;
    private readonly string activeSkin = "";
    private readonly string passiveSkin = "";
    private readonly Color statsIncreaseColor = Color.White;
    private readonly Color disabledStatsIncreaseColor = Color.White;
    private readonly Color insufficientAmountColor = Color.White;

    [NotCopied]
    private readonly OneAtATime upgrade = new();

    [NotCopied]
    private ICreatureInfoModel? model;

    private CreatureAbilityType type;

    [NotCopied]
    private AbilityUpgradeStatus? upgradeStatus;

    /// <param name="model">Of a species that has such an ability.</param>
    /// <param name="type">Which one it is about.</param>
    public void Init(ICreatureInfoModel model, CreatureAbilityType type)
    {
        (this.model, this.type) = (model, type);
        icon.Src = AbilityIcons.Of(model, type);
        Owner.SetActive(true);
        UpdateView();
    }

    public void OnUpgradeClick()
    {
        if (model is { EnableUpgrades: true } && upgradeStatus is { CanUpgrade: true })
            upgrade.RunAsync(x => btUpgrade.Interactable = x, () => UpgradeAsync(model)).RunInParrallel(configureAwait: true);
    }

    public void OnUnavailableUpgradeClick() => AbilityPrice.TellMissing(upgradeStatus);

    protected override void OnEnable() => Client.S?.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;

    protected override void OnDisable() => Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;

    private void UpdateView()
    {
        if (model?.Data.GetAbility(type) is not { } ability)
            return;
        int level = model.GetAbility(type)?.Level ?? ability.BaseLevel;
        bool isUltimate = type == CreatureAbilityType.Ultimate, isCollected = model.CollectionState == CreatureCollectionState.Collected;
        iconBg.Skin = isUltimate ? activeSkin : passiveSkin;
        lbName.Value = ability.LocName;
        lbTitle.Value = Localizer.Get(isUltimate ? LocKeys.CreatureActiveAbility : LocKeys.CreaturePassiveAbility);
        bool isLocked = level == 0 && isCollected;
        icon.Gray = isLocked ? 1 : 0;
        lbCurrentLevel.Owner.SetActive(level >= 1);
        lbCurrentLevel.Value = Format(LocKeys.CreatureUpgradeCurrentAbilityLevel, level);
        var description = new AbilityDescription(model, ability, level);
        lbCurrentDesc.Value = description.Write();

        upgradeStatus = isCollected ? model.CheckAbilityUpgrade(type) : null;
        bool isOffered = upgradeStatus is { UpgradePriceLevel: not null } && !upgradeStatus.Result.HasFlag(AbilityUpgradeStatus.ResultType.AlreadyMaxLevel);
        pNextAbility.SetActive(isOffered);
        pUpgrade.SetActive(isOffered);
        btUpgrade.Owner.SetActive(isOffered);
        if (isOffered)
            ShowNext(description, level + 1);
        else
            lbReason.Owner.SetActive(false);
        Owner.RecursiveUpdateLayout();
    }

    private void ShowNext(AbilityDescription description, int nextLevel)
    {
        bool canPay = upgradeStatus!.IsEnoughResources(), isTooYoung = upgradeStatus.Result.HasFlag(AbilityUpgradeStatus.ResultType.CreatureLevelRequired);
        AbilityPrice.Show(upgradeItems, upgradeStatus.UpgradePriceLevel!.Resources, insufficientAmountColor);
        lbNextDesc.Value = description.Write(AbilityDescription.GainStyle.Next, canPay ? statsIncreaseColor : disabledStatsIncreaseColor);
        lbNextLevel.Value = Format(LocKeys.CreatureUpgradeNextAbilityLevel, nextLevel);
        btUpgrade.Text = $"{Localizer.Get(LocKeys.creatureAbilityUpgradeToLevel)}{nextLevel}";
        btUpgrade.Interactable = canPay && !isTooYoung;
        lbReason.Owner.SetActive(isTooYoung || !canPay);
        lbReason.Value = isTooYoung ? $"{Localizer.Get(LocKeys.requiresCreatureLevel)} {upgradeStatus.LevelRequired}" : Localizer.Get(LocKeys.CreatureNotEnoughResources);
    }

    private static string Format(LocKey key, int level) => string.Format(CultureInfo.InvariantCulture, Localizer.Get(key), level);

    private async Task<bool> UpgradeAsync(ICreatureInfoModel upgraded)
    {
        if (!await upgraded.UpgradeAbilityAsync(type))
            return false;
        iconAnim.Play();
        Cheer.For(iconBg.Rect);
        Cheer.Sing();
        return true;
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Collection | ProfileUpdateFlags.Progress)) != 0)
            UpdateView();
    }
}
