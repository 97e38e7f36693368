/*
 * Checks the campaign tables in three passes that share nothing but the loaded data. The first
 * walks the player levels and looks up the campaign group for each, the second checks that the
 * campaigns offered by the groups exist and take time, and the third goes through the campaigns
 * and their missions. Faults of the first two passes are pinned to the first group, so only the
 * message tells which level or campaign is meant.
 */
using ContentTool.GameData;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;

namespace ContentTool.Checks.Rules;

/// <summary>Campaigns of all three types for every level; their missions have a price, and texts of their own.</summary>
public sealed class CampaignsAreComplete : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        for (int level = 1; level <= data.PlayerLevels.Length; level++)
        {
            // The first group whose range holds the level decides; a level outside all ranges gets
            // an empty list and so fails the count below.
            var types = data.CampaignGroups.FirstOrDefault(x => x.Levels.IsInRange(level))?.CampaignSettings ?? [];
            // Distinct keeps a repeated type from hiding a missing one: settings of types A, A and
            // B count as 2, not 3.
            if (types.Select(x => x.CampaignType).Distinct().Count() != Enum.GetValues<CampaignTypes>().Length)
                yield return new Fault(data.CampaignGroups[0], $"level {level} needs campaigns of every type");
        }

        foreach (var variant in data.CampaignGroups.SelectMany(x => x.CampaignSettings).SelectMany(x => x.CampaignVariants))
        {
            if (!data.Campaigns.ContainsKey(variant.DataId) || variant.DurationInHours < 1)
                yield return new Fault(data.CampaignGroups[0], $"campaign {variant.DataId} does not exist or lasts no time");
        }

        // One set serves all campaigns, so a text shared by missions of two different campaigns is
        // reported too, at the later one.
        var texts = new HashSet<long>();
        foreach (var campaign in data.Campaigns.Values)
        {
            foreach (long text in campaign.Missions.Select(x => x.LocalizationDataRef).Prepend(campaign.LocalizationDataRef))
            {
                if (!texts.Add(text))
                    yield return new Fault(campaign, $"LocalizationDataRef {text} is used twice");
            }

            if (campaign.Missions.DistinctBy(x => x.MapPoint).Count() != campaign.Missions.Length)
                yield return new Fault(campaign, "two missions share a place on the map");
            foreach (var mission in campaign.Missions)
            {
                if (mission is BattleMissionData { Price: null } or CatchMissionData { Price: null })
                    yield return new Fault(campaign, $"mission {mission.DataId} needs a price, if only of 0");
                // The null test must come first, as the search through the items needs a list.
                if (mission is CatchMissionData { RandomCreature: var wild } && (wild == null || wild.Items.Any(x => !data.Creatures.ContainsKey(x.DataRef))))
                    yield return new Fault(campaign, $"mission {mission.DataId} has no creature to catch, or an unknown one");
            }
        }
    }
}
