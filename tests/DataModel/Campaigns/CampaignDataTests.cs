/*
 * Checks that campaign missions are created by their "Type" property and are tied to their
 * campaign afterwards. Reading the JSON builds the missions; CalculateValues then gives them what
 * ToDesc needs to describe them.
 */
using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Data.Campaigns;

namespace DataModelTests.Campaigns;

public class CampaignDataTests
{
    [Fact]
    public void Authored_missions_name_their_kind_and_learn_their_campaign()
    {
        // Type and MapPoint carry spaces that must be trimmed. The second mission has no DataId,
        // so its description stays empty below.
        var campaign = JsonConvert.DeserializeObject<CampaignData>(
            """{ "DataId": 5, "Missions": [{ "Type": " Catch ", "DataId": 2, "MapPoint": " P3 " }, { "Type": "Battle", "ArenaIndex": 0 }] }""")!;
        campaign.CalculateValues(new());

        Assert.Equal("P3", Assert.IsType<CatchMissionData>(campaign.Missions[0]).MapPoint);
        // The description joins the campaign's id, 5, with the mission's own, 2.
        Assert.Equal("[#5/#2]", campaign.Missions[0].ToDesc().ToString());
        Assert.Equal(0, Assert.IsType<BattleMissionData>(campaign.Missions[1]).ArenaIndex);
        Assert.True(campaign.Missions[1].ToDesc().IsEmpty);
        Assert.Contains("\"Type\":\"Catch\"", JsonConvert.SerializeObject(campaign), StringComparison.Ordinal);
    }

    [Fact]
    public void A_mission_of_an_unknown_kind_is_refused()
    {
        // The type name is built from "Boss", and the refusal quotes it in full.
        var failure = Assert.Throws<InvalidOperationException>(
            () => JsonConvert.DeserializeObject<CampaignMissionData>("""{ "Type": "Boss" }"""));
        Assert.Equal("Unknown CampaignMissionData typeName 'RuvAzor.Data.Campaigns.BossMissionData'", failure.Message);
    }
}
