using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>What a creature's next star takes.</summary>
public sealed class CreatureStarRatingIncreaseItem : Component
{
    /// <summary>Holds an <see cref="UpgradeAbilityItem"/> for each resource.</summary>
    private readonly SceneObject requiredItems;

    /// <summary>Of what the player has too little of.</summary>
    private readonly Color zeroAmountColor = Color.White;

    [NotCopied]
    private ICreatureInfoModel model;

    public void Init(ICreatureInfoModel model)
    {
        this.model = model;
        UpdateView();
    }

    public void UpdateView()
    {
        var needed = Client.S.Profile.GetCreatureNextStarRatingPreset(model.Data.DataId)?.RequiredItems ?? [];
        AbilityPrice.Show(requiredItems, [.. needed.Select(x => new ResPriceData { Type = x.Type, Amount = x.Amount })], zeroAmountColor);
        Owner.RecursiveUpdateLayout();
    }
}
