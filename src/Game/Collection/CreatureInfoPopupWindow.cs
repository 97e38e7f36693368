using OrvikClient.Helpers;
using OrvikClient.MapUI;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>The card of a creature, to read only.</summary>
public sealed class CreatureInfoPopupWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly UIRarityHeader rarityHeader;
    private readonly Image image;
    private readonly Text lbLevel;
    private readonly Text lbPowerCount;
    private readonly CreatureTypeText creatureTypeText;
    private readonly Text lbClassificatorsAndElementals;
    private readonly StarsView pStars;
    private readonly CreatureStats pHealth;
    private readonly CreatureStats pDamage;
    private readonly CreatureStats pResist;
    private readonly CreatureStats pDefence;
    private readonly CreatureStats pCritical;
    private readonly RectNode pAbilities;
    private readonly CreatureAbilityItem abilityTemplate;

    [NotCopied]
    private readonly List<CreatureAbilityItem> abilities = new(3);

    /// <summary>Once: whoever wants to hear of the next time too comes again.</summary>
    public event Action? OnHide;

    public bool IsEventBlocked => false;

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() is not { Model: var model })
            return;
        var species = model.Data;
        rarityHeader.SetView(species.Rarity);
        rarityHeader.SetText(species.LocName);
        image.Src = model.Params?.View.avatarImage;
        lbPowerCount.Value = FormatUtils.FormatCurrency(model.BattlePower);
        lbLevel.Value = $"{model.CreatureLevel}";
        creatureTypeText.CreatureType = species.CreatureType;
        lbClassificatorsAndElementals.Value = MapCreatureInfoPanel.DescribeKinds(species);
        pStars.Show(model.CreatureStars);
        ShowStat(pDefence, CreatureStatsType.Armor);
        ShowStat(pCritical, CreatureStatsType.Critical);
        ShowStat(pDamage, CreatureStatsType.Damage);
        ShowStat(pHealth, CreatureStatsType.Health);
        ShowStat(pResist, CreatureStatsType.Resist);
        foreach (var type in Enum.GetValues<CreatureAbilityType>().Where(model.HasAbility))
        {
            var item = abilityTemplate.Instantiate(pAbilities);
            item.Owner.SetActive(true);
            item.Init(model, type);
            abilities.Add(item);
        }

        Owner.RecursiveUpdateLayout();

        void ShowStat(CreatureStats view, CreatureStatsType stat)
        {
            int value = species.GetStats(model.StarRatingPresets, stat, model.CreatureLevel, model.CreatureStars);
            view.Forget();
            view.SetCurrent(value, value, inAbsolutePercents: false, isNotEnoughItems: false);
        }
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        OnHide?.Invoke();
        OnHide = null;
    }

    protected override void OnAddedToCache()
    {
        foreach (var item in abilities)
            item.Owner.Destroy();
        abilities.Clear();
        base.OnAddedToCache();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public required ICreatureInfoModel Model { get; init; }
    }
}
