/*
 * Shows the resources that a creature's exchange rewards consist of, one icon view for each. Init
 * stores the model and draws at once; UpdateView can then be called again to gray or restore the
 * icons, and needs Init to have run.
 */
using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>What a spare creature can be traded for.</summary>
public sealed class CreatureExchangeItem : Component
{
    /// <summary>Holds an <see cref="UpgradeAbilityItem"/> for each resource.</summary>
    private readonly SceneObject exchangeItems;

    [NotCopied]
    private ICreatureInfoModel model;

    public void Init(ICreatureInfoModel model)
    {
        this.model = model;
        UpdateView(canExchange: true);
    }

    public void UpdateView(bool canExchange)
    {
        var resources = FindResources(model.Data.RewardsForExchange?.ItemsList ?? []).ToArray();
        var views = exchangeItems.Node.Children;
        // The views are fixed children of the holder: with 2 resources and 4 views the last two
        // are hidden, and resources beyond the number of views are not shown.
        for (int i = 0; i < views.Count; i++)
        {
            views[i].Owner.SetActive(i < resources.Length);
            if (i < resources.Length)
                views[i].Owner.GetComponent<UpgradeAbilityItem>()!.UpdateView(resources[i], useGrayFilter: !canExchange);
        }

        Owner.RecursiveUpdateLayout();
    }

    private static IEnumerable<ResourceType> FindResources(IEnumerable<IRewardData> rewards)
    {
        foreach (var reward in rewards.Where(x => x.Visible).SortedByOrder())
        {
            // Skips random or multiple-item rewards, those that are no resource, and those whose
            // parameters hide them.
            if (reward.Type != RewardType.RandomItems && !reward.HasMultipleItems && reward.Type.TryToResourceType(out var type)
                && GlobalSettings.S.FindParameters(reward.Type) is not { hideInRewards: true })
                yield return type;
        }
    }
}
