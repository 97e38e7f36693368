using RuvAzor.Data;

namespace DataModelTests.Profile;

public class QuestTests
{
    private readonly QuestItemInfo quest = new()
    {
        QuestType = QuestType.CatchXCreaturesOfYRarity,
        QuestParameters =
        [
            new(QuestParamsType.CreatureRarity, (long)CreatureRarityType.Epic),
            new(QuestParamsType.ChestRarity, 0),
            new(QuestParamsType.ResourceType, ResourceType.Exp),
            new(QuestParamsType.Level, 77),
        ],
    };

    [Fact]
    public void Parameters_come_as_what_they_are_asked_for()
    {
        Assert.Equal(CreatureRarityType.Epic, quest.Get<CreatureRarityType>(QuestParamsType.CreatureRarity));
        Assert.Equal(77, quest.Get<int>(QuestParamsType.Level));
        Assert.Equal(ResourceType.Exp, quest.Get<ResourceType>(QuestParamsType.ResourceType));
        Assert.False(quest.TryGet<ResourceType>(QuestParamsType.Level, out _));
        Assert.Throws<InvalidOperationException>(() => quest.Get<CreatureRarityType>(QuestParamsType.Level));
        var missing = Assert.Throws<KeyNotFoundException>(() => quest.Get<int>(QuestParamsType.Count));
        Assert.Equal("Error! Couldn't find data for key Count in the quest of type CatchXCreaturesOfYRarity", missing.Message);
    }

    [Fact]
    public void Only_a_parameter_left_open_is_null()
    {
        Assert.True(quest.IsNullValue(QuestParamsType.ChestRarity));
        Assert.False(quest.IsNullValue(QuestParamsType.CreatureRarity));
        Assert.False(quest.IsNullValue(QuestParamsType.ResourceType));
        Assert.False(quest.IsNullValue(QuestParamsType.Count));
    }

    [Fact]
    public void Each_world_has_its_own_allowance()
    {
        var quests = new ProfileQuests();
        Assert.Equal(-1, quests.GetAvailableQuestsAmount(MapLayerType.StoneWorld));
        quests.SetAvailableQuestsAmount(MapLayerType.StoneWorld, 3);
        Assert.Equal([0, 3], quests.AvailableQuestsAmount);
    }

    [Fact]
    public void A_mission_is_found_only_in_a_campaign_of_its_type()
    {
        var mission = new CampaignMission { MissionRef = 5 };
        var part = new ProfileCampaign
        {
            Campaigns = [new() { CampaignType = CampaignTypes.Catch, CampaignRef = 2, Missions = [new(), mission] }],
        };
        Assert.Same(mission, part.GetMission(CampaignTypes.Catch, new MissionDesc(2, 5)));
        Assert.Null(part.GetMission(CampaignTypes.Battle, new MissionDesc(2, 5)));
        Assert.Null(part.GetMission(CampaignTypes.Catch, new MissionDesc(2, 6)));
    }
}
