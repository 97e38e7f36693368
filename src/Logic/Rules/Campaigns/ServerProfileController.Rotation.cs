using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// One campaign of each type runs at a time. When its time is over, the next one of the player's levels follows.
public sealed partial class ServerProfileController
{
    private const int DefaultCampaignHours = 24;

    private bool UpdateProfileCampaign(CampaignTypes campaignType, bool verifyData)
    {
        var profile = ServerProfile.S;
        if (StaticData.S.Campaigns.Count == 0)
            return ForgetCampaigns();
        if (!Server.S.SystemData.CanShowCampaign(profile.Tutorial.IsTutorialCompleted, profile.Progress.Level))
            return false;

        var current = Array.Find(profile.Campaign.Campaigns, x => x.CampaignType == campaignType);
        if (verifyData && current != null && !IsKnown(current))
            current = null;
        if (current != null && GameplayTime.UtcTicks < current.NextCampaignRotationTimeUtc)
            return FillMissions(current);
        FillMissions(StartNextCampaign(campaignType, current));
        return true;
    }

    private static bool ForgetCampaigns()
    {
        bool isChanged = ServerProfile.S.Campaign.Campaigns.NotEmpty();
        ServerProfile.S.Campaign.Campaigns = [];
        return isChanged;
    }

    /// <summary>Whether the game data still has the campaign and all its missions.</summary>
    private static bool IsKnown(CampaignInfo campaign)
    {
        const string failure = "Profile campaign data verification failed";
        if (!StaticData.S.Campaigns.TryGetValue(campaign.CampaignRef, out var data))
            return Refuse<bool>($"{failure} - campaign with id {campaign.CampaignRef} doesn't exist! Campaign will be reset.");
        var missing = Array.Find(campaign.Missions, x => !Array.Exists(data.Missions, y => y.DataId == x.MissionRef));
        return missing == null || Refuse<bool>(
            $"{failure} - campaign with id {data.DataId} doesn't contain mission with id {missing.MissionRef}! Campaign will be reset.");
    }

    private static CampaignData FindCampaignOrFirst(long campaignRef) =>
        StaticData.S.Campaigns.GetValueOrDefault(campaignRef) ?? StaticData.S.Campaigns.Values.First();

    private static CampaignInfo StartNextCampaign(CampaignTypes campaignType, CampaignInfo? current)
    {
        int group = Math.Max(0, Array.FindIndex(StaticData.S.CampaignGroups, x => x.Levels.IsInRange(ServerProfile.S.Progress.Level)));
        var variants = FindVariants(campaignType, group);
        int index = ChooseVariant(current, group, variants.Length);
        var variant = variants.ElementAtOrDefault(index);
        long id = variant?.DataId ?? current?.CampaignRef ?? 0;
        int hours = variant?.DurationInHours ?? DefaultCampaignHours;
        Log.Log($"Campaign rotation: {(current == null ? "no data" : $"{current.CampaignRef}")} -> {id} (group {group})");

        var campaign = new CampaignInfo
        {
            CampaignRef = FindCampaignOrFirst(id).DataId,
            CampaignType = campaignType,
            CurrentCampaignGroupIndex = group,
            CurrentCampaignIndex = index,
            NextCampaignRotationTimeUtc = GameplayTime.UtcTicks + hours * TimeSpan.TicksPerHour,
        };
        var profile = ServerProfile.S.Campaign;
        profile.Campaigns = [.. profile.Campaigns.Where(x => x.CampaignType != campaignType), campaign];
        Log.Log($"Starting campaign {campaign.CampaignRef} (group {group}) for {hours} hours");
        Server.S.ProcessGameEvent(new CampaignStartEvent());
        return campaign;
    }

    /// <summary>The next one in turn; the first one for a new campaign and for a player who has outgrown the old group.</summary>
    private static int ChooseVariant(CampaignInfo? current, int group, int count)
    {
        if (current is not { NextCampaignRotationTimeUtc: > 0 })
            return 0;
        if (group == current.CurrentCampaignGroupIndex)
            return (current.CurrentCampaignIndex + 1) % Math.Max(1, count);
        Log.Log($"Campaign {current.CampaignType} rotation reset, because player group has chnaged due to player level change "
            + $"(old group index: {current.CurrentCampaignGroupIndex}, current group index: {group})");
        return 0;
    }

    private static ScheduledCampaignData[] FindVariants(CampaignTypes campaignType, int groupIndex)
    {
        if (StaticData.S.CampaignGroups.ElementAtOrDefault(groupIndex) is not { } group)
            return [];
        return Array.Find(group.CampaignSettings, x => x.CampaignType == campaignType)?.CampaignVariants ?? Refuse<ScheduledCampaignData[]>(
            $"Invalid campaign settings = failed to find settings for campaign type {campaignType} in campaign group "
                + $"for player levels {group.Levels.min}..{group.Levels.max}!",
            []);
    }

    /// <summary>Gives the campaign the missions of its record and each mission what it needs; the state of those it has stays.</summary>
    private bool FillMissions(CampaignInfo campaign)
    {
        var data = FindCampaignOrFirst(campaign.CampaignRef);
        bool isChanged = campaign.Missions.IsEmpty() || campaign.Missions.Length != data.Missions.Length;
        if (isChanged)
        {
            campaign.Missions = Array.ConvertAll(
                data.Missions,
                x => Array.Find(campaign.Missions, y => y.MissionRef == x.DataId)
                    ?? new CampaignMission { MissionRef = x.DataId, State = CampaignMissionState.NotCompleted });
        }

        int? power = null;
        foreach (var mission in campaign.Missions)
        {
            isChanged |= Array.Find(data.Missions, x => x.DataId == mission.MissionRef) switch
            {
                CatchMissionData x => ChooseCreature(mission, x),
                BattleMissionData x when mission.EnemyTeamGeneratedData.IsEmpty() =>
                    GenerateCampaignMissionTeamData(mission, x, power ??= CalculatePlayerCollectionBattlePower(out _)),
                _ => false,
            };
        }

        return isChanged;
    }

    private bool ChooseCreature(CampaignMission mission, CatchMissionData data)
    {
        if (data.RandomCreature is not { } choice || (mission.CatchCreatureRef is { } species && choice.ContainsData(species)))
            return false;
        mission.CatchCreatureRef = choice.RandomItem(rnd)?.DataRef;
        return true;
    }

    private bool GenerateCampaignMissionTeamData(CampaignMission missionInfo, BattleMissionData data, int playerMaxBattlePower)
    {
        missionInfo.EnemyTeamGeneratedData = GenerateEnemyTeamData(data, playerMaxBattlePower, out int level) ?? [];
        missionInfo.EnemyLevel = level;
        return missionInfo.EnemyTeamGeneratedData.NotEmpty();
    }
}
