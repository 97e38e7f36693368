using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.Logic.CreatureUpgradeStatus;

namespace OrvikClient.Collection;

/// <content>What the pages show.</content>
public sealed partial class CreatureInfoWindow
{
    private const CreatureUpgradeStatus NoUpgrade = CreatureNotCollected | PlayerNeedLevel | PlayerMaxLevel | NotEnoughCreaturesCount | AlreadyMaxLevel;

    private readonly SceneObject pLevel;
    private readonly Text lbLevel;
    private readonly StarsView pStars;
    private readonly SceneObject pStats;
    private readonly SceneObject statsBlock;
    private readonly CreatureStats pPower;
    private readonly CreatureStats pHealth;
    private readonly CreatureStats pDamage;
    private readonly CreatureStats pResist;
    private readonly CreatureStats pDefence;
    private readonly CreatureStats pCritical;

    private readonly SceneObject pCount;
    private readonly Text lbCount;
    private readonly Text lbNextLevelCount;
    private readonly Text lbAvailableCreatures;
    private readonly Bar barCount;
    private readonly Color availableCreaturesCountColor = Color.White;
    private readonly UIBuyButtonPlace btUpgrade;

    /// <summary>Why the creature can't grow now.</summary>
    private readonly Text lbNoUpgrade;

    private readonly SceneObject pStuding;
    private readonly SceneObject pStudiedFully;
    private readonly Text lbAutoCatchingLevel;
    private readonly Text lbAutoCatchingCount;
    private readonly Text lbAutoCatchingNextLevelCount;
    private readonly RectNode rtAutoCatchingTooltipPanel;

    private readonly CreatureStarRatingIncreaseItem starRatingIncreaseItem;
    private readonly ButtonPlace btIncreaseStarRating;
    private readonly SceneObject lbStarRatingIncreaseNotEnoughIngredients;
    private readonly SceneObject lbMaxStarsInfo;

    private readonly CreatureExchangeItem creatureExchangeItem;
    private readonly ButtonPlace btExchangeForItems;
    private readonly SceneObject pExchangeHeader;
    private readonly Text lbExchangeAvailableCreatures;
    private readonly SceneObject lbExchangeNoAvailableCreatures;
    private readonly Text lbExchangePotentialItemsLabel;
    private readonly Color exchangeNoCreaturesPotentialItemsLabelColor = Color.White;

    private readonly BadgeView creatureBadge;
    private readonly BadgeView abilitiesBadge;
    private readonly BadgeView starRatingBadge;

    private CreatureUpgradeStatus upgradeStatus = UnspecifiedError;
    private ResourceType resRequired;
    private int resAmount;
    private int autoCatchingLevel;
    private bool isEnoughIngredientsToIncreaseStarRating;

    /// <summary>Level and stars as the player has seen them last; 0 for another creature's.</summary>
    private int shownLevel;

    private int shownStars;

    private static SettingsData Settings => StaticData.S.Settings;

    private static ClientProfileController Operations => Client.S.Profile;

    private void ForgetShown()
    {
        (shownLevel, shownStars) = (0, 0);
        foreach (var stat in new[] { pPower, pHealth, pDamage, pResist, pDefence, pCritical })
            stat.Forget();
    }

    private void UpdateState()
    {
        upgradeStatus = model.EnableUpgrades ? model.CheckCreatureUpgrade(out resRequired, out resAmount) : UnspecifiedError;
        isEnoughIngredientsToIncreaseStarRating = Operations.IsEnoughResourcesForStarRatingIncrease(Species.DataId);
        pLevel.SetActive(IsCollected);
        lbLevel.Value = $"{model.CreatureLevel}";
        pStars.Owner.SetActive(IsCollected);
        pStars.Show(model.CreatureStars);
        pStats.SetActive(windowMode is CreatureInfoWindowMode.Creature or CreatureInfoWindowMode.StarRating);
        statsBlock.SetActive(IsCollected);
        if (IsCollected)
            ShowStats();
        ShowCopies();
        ShowAutoCatching();
        ShowUpgradeButton();
        foreach (var icon in abilities)
            icon.UpdateView();
        if (windowMode == CreatureInfoWindowMode.StarRating)
            ShowStarPage();
        else if (windowMode == CreatureInfoWindowMode.Exchange)
            ShowExchangePage();
        creatureBadge.UpdateView(windowMode != CreatureInfoWindowMode.Creature && upgradeStatus == CanUpgrade);
        abilitiesBadge.UpdateView(windowMode != CreatureInfoWindowMode.Abilities && model.CanUpgradeAnyAbilityNow);
        starRatingBadge.UpdateView(
            windowMode != CreatureInfoWindowMode.StarRating && BadgeController.IsStarRatingOpen
            && model.CanIncreaseStarRating && isEnoughIngredientsToIncreaseStarRating);
        Owner.RecursiveUpdateLayout();
        CheerGrowth();
    }

    private void CheerGrowth()
    {
        bool hasLevel = shownLevel > 0 && model.CreatureLevel > shownLevel, hasStar = shownLevel > 0 && model.CreatureStars > shownStars;
        (shownLevel, shownStars) = (model.CreatureLevel, model.CreatureStars);
        if (hasLevel)
            Cheer.For((RectNode)pLevel.Node);
        if (hasStar)
        {
            Cheer.For(pStars.PlaceOf(model.CreatureStars));
            nextStarTime = Frame.Time + Cheer.Seconds;
        }

        if (hasLevel || hasStar)
            Cheer.Sing();
    }

    private void ShowStats()
    {
        bool canGrow = upgradeStatus.CanUpgradeNow(), isStarPage = windowMode == CreatureInfoWindowMode.StarRating;
        int power = model.BattlePower;
        int next = canGrow || model.CanUpgradeAnyAbilityNow
            ? Species.GetBattlePower(model.CreatureLevel + 1, model.CreatureStars, Level(CreatureAbilityType.Basic), Level(CreatureAbilityType.Additional), Level(CreatureAbilityType.Ultimate))
            : power;
        pPower.ShowPower(power, next, inAbsolutePercents: false, isNotEnoughItems: !canGrow, isShow: !isStarPage && canGrow);
        ShowStat(pDefence, CreatureStatsType.Armor);
        ShowStat(pCritical, CreatureStatsType.Critical);
        ShowStat(pDamage, CreatureStatsType.Damage);
        ShowStat(pHealth, CreatureStatsType.Health);
        ShowStat(pResist, CreatureStatsType.Resist);

        int Level(CreatureAbilityType type) => model.GetAbility(type)?.Level ?? 1;

        void ShowStat(CreatureStats view, CreatureStatsType stat)
        {
            int now = ValueAt(stat, model.CreatureLevel);
            view.SetCurrent(now, isStarPage ? BonusOfNextStar(stat) ?? now : canGrow ? ValueAt(stat, model.CreatureLevel + 1) : now,
                inAbsolutePercents: isStarPage, isNotEnoughItems: isStarPage && !isEnoughIngredientsToIncreaseStarRating);
        }
    }

    private int ValueAt(CreatureStatsType stat, int level) => Species.GetStats(model.StarRatingPresets, stat, level, model.CreatureStars);

    private int? BonusOfNextStar(CreatureStatsType stat) =>
        (upgradeStatus & (CreatureNotCollected | PlayerNeedLevel)) == 0 ? (int?)Operations.GetCreatureNextStarRatingPreset(Species.DataId)?.GetBonusPercent(stat) : null;

    private void ShowCopies()
    {
        int count = model.CollectedCount, next = model.NextLevelCount;
        var amount = LocTag.Amount.To(FormatUtils.Colored(availableCreaturesCountColor, $"{count}"));
        pCount.SetActive(IsCollected && (upgradeStatus & AlreadyMaxLevel) == 0);
        lbCount.Value = $"{count}";
        lbNextLevelCount.Value = $"{next}";
        lbAvailableCreatures.Value = Localizer.Get(LocKeys.availableCreaturesText, amount);
        lbExchangeAvailableCreatures.Value = Localizer.Get(LocKeys.creaturesExchangeAvailableCreaturesText, amount);
        barCount.Value = (float)count / next;
        barCount.Color = upgradeStatus.HasFlag(CanUpgrade) && !upgradeStatus.HasFlag(NotEnoughCreaturesCount) ? UIGlobals.S.upgradeBarActive : UIGlobals.S.upgradeBarNormal;
    }

    private void ShowAutoCatching()
    {
        int caught = model.CaughtByHandCount;
        autoCatchingLevel = Species.GetAutoCatchingLevel(caught);
        bool isStudied = Species.IsAutoCatchingMaxLevel(caught);
        rtAutoCatchingTooltipPanel.Owner.SetActive(IsCollected);
        pStuding.SetActive(IsCollected && !isStudied);
        pStudiedFully.SetActive(IsCollected && isStudied);
        if (isStudied)
            return;
        lbAutoCatchingLevel.Value = $"{autoCatchingLevel}";
        lbAutoCatchingCount.Value = $"{caught - Species.AutoCatchingAmount.Take(autoCatchingLevel).Sum()}";
        lbAutoCatchingNextLevelCount.Value = $"{Species.AutoCatchingAmount[autoCatchingLevel]}";
    }

    private void ShowUpgradeButton()
    {
        bool isOffered = model.EnableUpgrades && (upgradeStatus & NoUpgrade) == 0;
        btUpgrade.Owner.SetActive(isOffered);
        (btUpgrade.Currency, btUpgrade.ResourceType, btUpgrade.Cost) = (PriceType.Resource, resRequired, resAmount);
        btUpgrade.Text = Localizer.Get(LocKeys.btEvolution);
        btUpgrade.Interactable = !exchange.IsBusy;
        lbNoUpgrade.Owner.SetActive(IsCollected && !isOffered);
        lbNoUpgrade.Value =
            upgradeStatus.HasFlag(AlreadyMaxLevel) ? Localizer.Get(LocKeys.creatureMaxLevelInfo)
            : upgradeStatus.HasFlag(PlayerMaxLevel) ? Localizer.Get(LocKeys.creaturePlayerMaxLevelInfo)
            : upgradeStatus.HasFlag(PlayerNeedLevel) ? Localizer.Get(LocKeys.creaturePlayerNeedLevelInfo, LocTag.Level.To(model.NeedLevel))
            : Localizer.Get(LocKeys.creatureCatchMore, LocTag.Amount.To(model.NextLevelCount - model.CollectedCount));
    }

    private void ShowStarPage()
    {
        bool isOffered = model.CanIncreaseStarRating;
        starRatingIncreaseItem.Owner.SetActive(isOffered);
        lbMaxStarsInfo.SetActive(!isOffered);
        btIncreaseStarRating.Owner.SetActive(isOffered && isEnoughIngredientsToIncreaseStarRating);
        lbStarRatingIncreaseNotEnoughIngredients.SetActive(isOffered && !isEnoughIngredientsToIncreaseStarRating);
        btIncreaseStarRating.Interactable = true;
        if (isOffered)
            starRatingIncreaseItem.UpdateView();
    }

    private void ShowExchangePage()
    {
        bool canExchange = model.CollectedCount >= 1;
        pExchangeHeader.SetActive(canExchange);
        btExchangeForItems.Owner.SetActive(canExchange);
        btExchangeForItems.Interactable = true;
        lbExchangeNoAvailableCreatures.SetActive(!canExchange);
        lbExchangePotentialItemsLabel.OwnColor = canExchange ? null : exchangeNoCreaturesPotentialItemsLabelColor;
        creatureExchangeItem.UpdateView(canExchange);
    }
}
