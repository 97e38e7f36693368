using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>An ability as a button that leads to its next level.</summary>
public sealed class CreatureAbilityIcon : Component
{
    private readonly Image icon;
    private readonly Control iconBg;
    private readonly SceneObject levelView;
    private readonly Text lbLevel;
    private readonly SceneObject imgLock;
    private readonly BadgeView abilityBadge;
    private readonly SceneObject pChosen;
    private readonly string activeSkin = "";
    private readonly string passiveSkin = "";

    [NotCopied]
    private CreatureInfoWindow creatureInfoWindow;

    [NotCopied]
    private ICreatureInfoModel model;

    [NotCopied]
    private CreatureAbilityData abilityData;

    [NotCopied]
    private AbilityUpgradeStatus? upgradeStatus;

    public CreatureAbilityType Type { get; private set; }

    /// <summary>The player looks at this ability.</summary>
    public bool IsChosen
    {
        set => pChosen.SetActive(value);
    }

    public void Init(ICreatureInfoModel model, CreatureAbilityType type, CreatureInfoWindow creatureInfo)
    {
        (this.model, Type, creatureInfoWindow, abilityData) = (model, type, creatureInfo, model.Data.GetAbility(type)!);
        icon.Src = AbilityIcons.Of(model, type);
        IsChosen = false;
        UpdateView();
    }

    public void UpdateView()
    {
        int level = model.GetAbility(Type)?.Level ?? abilityData.BaseLevel;
        bool isCollected = model.CollectionState == CreatureCollectionState.Collected;
        iconBg.Skin = Type == CreatureAbilityType.Ultimate ? activeSkin : passiveSkin;
        levelView.SetActive(level >= 1);
        lbLevel.Value = $"{level}";
        upgradeStatus = model.EnableUpgrades && isCollected ? model.CheckAbilityUpgrade(Type) : null;
        abilityBadge.UpdateView(Type != CreatureAbilityType.Basic && upgradeStatus is { CanUpgrade: true });
        bool isLocked = level == 0 && isCollected;
        imgLock.SetActive(isLocked);
        icon.Gray = isLocked ? 1 : 0;
        Owner.RecursiveUpdateLayout();
    }

    public void OnUpgradeClick() => creatureInfoWindow.ShowAbilityUpgradeWindow(model, Type);

    public void OnUnavailableUpgradeClick() => AbilityPrice.TellMissing(upgradeStatus);
}
