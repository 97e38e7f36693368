/*
 * Admits battles before they are fought and takes the price of campaign missions. BeginMission
 * checks the mission against the static data and the player's current campaign, then pays through
 * TryPay; a boss battle only needs a known boss. Both results go to BeginAsync, which saves and
 * announces the profile only when the battle is admitted.
 */
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// A begun battle is not remembered: what counts is how it ends.
public sealed partial class ServerProfileController
{
    public Task<BattleBeginRes> BeginMissionBattleAsync(BeginMissionBattleReq msg) =>
        BeginAsync(BeginMission(msg.CampaignType, msg.Mission));

    /// <summary>
    /// The || reaches Refuse only for an unknown id, and what Refuse returns then becomes
    /// IsStarted.
    /// </summary>
    public Task<BattleBeginRes> BeginBossBattleAsync(BeginBossBattleReq msg) => BeginAsync(
        StaticData.S.Bosses.ContainsKey(msg.BossDataRef) || Refuse<bool>($"Boss #{msg.BossDataRef} data not found!"));

    private static async Task<BattleBeginRes> BeginAsync(bool isStarted)
    {
        if (isStarted)
            await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
        return new BattleBeginRes { IsStarted = isStarted };
    }

    /// <summary>Admits a battle or a catch of a campaign and takes its price. The caller announces the progress.</summary>
    private static bool BeginMission(CampaignTypes campaignType, MissionDesc mission)
    {
        if (FindMission<CampaignMissionData>(mission) is not { } data)
            return Refuse<bool>("Campaign or mission not found!");
        // A campaign type the player doesn't have passes this check and is left to the GetMission
        // check below.
        var current = Array.Find(ServerProfile.S.Campaign.Campaigns, x => x.CampaignType == campaignType);
        if (current != null && current.CampaignRef != mission.CampaignRef)
            return Refuse<bool>("Campaign has changed!");
        if (ServerProfile.S.Campaign.GetMission(campaignType, mission) == null)
            return Refuse<bool>($"Current campaign does not have mission with id {mission.MissionRef}!");
        // Must come before the payment: a mission of another type would yield a null price there,
        // and TryPay takes null as free.
        if (data is not (BattleMissionData or CatchMissionData))
            return Refuse<bool>($"Unknown mission type {data.GetType().FullName}");
        // Payment is the last step, so a refusal above costs the player nothing.
        return TryPay((data as BattleMissionData)?.Price ?? (data as CatchMissionData)?.Price) || Refuse<bool>("Not enough resources!");
    }

    /// <summary>The caller marks the profile unsaved and announces the progress.</summary>
    private static bool TryPay(ResPriceData? price) => price == null || TryPay(price.Type, price.Amount);

    private static bool TryPay(ResourceType type, int amount)
    {
        if (amount == 0)
            return true;
        // With 3 held and a price of 5 nothing is taken; with 5 held the payment succeeds and
        // leaves 0.
        if (ServerProfile.S.GetResource(type) < amount)
            return false;
        ServerProfile.S.ChangeResource(type, -amount);
        return true;
    }
}
