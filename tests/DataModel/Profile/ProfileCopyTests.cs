using LibCore.Serialization;
using RuvAzor.Data;

namespace DataModelTests.Profile;

public class ProfileCopyTests
{
    public ProfileCopyTests() => Serializer.RegisterSerializer(
        [typeof(ProfileFullInfo).Assembly],
        [new GlobalCoordinatesSerializer(), new ResourceTypeSerializer(), new RewardTypeSerializer()]);

    [Fact]
    public void A_copy_has_the_same_parts_and_shares_nothing()
    {
        var source = new ProfileFullInfo
        {
            Shop = new ProfileShop { OffersContextMap = { [5] = new ProfileShopOfferContext { MinActivationTimeUTC = 6 } } },
            Arena = new ProfileArena { ChaosDungeonTeam = [1, 2, 3] },
        };
        var copy = Serializer.Copy(source)!;
        Assert.Equal(544, (int)source.Changes);
        Assert.Equal(source.Changes, copy.Changes);
        copy.Arena!.ChaosDungeonTeam[0] = 9;
        copy.Shop!.OffersContextMap[5].MinActivationTimeUTC = 9;
        Assert.Equal(1, source.Arena.ChaosDungeonTeam[0]);
        Assert.Equal(6, source.Shop.OffersContextMap[5].MinActivationTimeUTC);
    }

    [Fact]
    public void A_whole_profile_can_be_copied()
    {
        var source = new ProfileFullInfo
        {
            Base = new ProfileBase { PetId = 4, StatisticsCounters = { ["opened"] = 2 } },
            Progress = new ProfileProgress(),
            Collection = new ProfileCollection { Creatures = [new() { Abilities = [new(CreatureAbilityType.Ultimate, 3)] }] },
            Items = new ProfileItems
            {
                ActiveItems = { new() { Teleport = new TeleportInfo { TeleportedPosition = new GlobalCoordinates(1, 2) } } },
            },
            Shop = new ProfileShop(),
            Quests = new ProfileQuests
            {
                Quests =
                {
                    new()
                    {
                        QuestParameters = [new(QuestParamsType.ResourceType, ResourceType.Exp)],
                        Reward = new RewardInfo { Type = RewardType.Chest, DataRef = 3, Amount = 1 },
                    },
                },
            },
            Contracts = new ProfileContracts { Contracts = { new() { ContractGiverInfo = new("a", MapLayerType.StoneWorld, 8) } } },
            Campaign = new ProfileCampaign { Campaigns = [new() { Missions = [new() { CatchCreatureRef = 7 }] }] },
            Tutorial = new ProfileTutorial { CompletedHints = TutorialHintType.MapArena | TutorialHintType.GPSLinkButton },
            Arena = new ProfileArena(),
        };
        source.Progress.ChangeResource(ResourceType.Rating, 950);
        var copy = Serializer.Copy(source)!;
        Assert.Equal(1023, (int)copy.Changes);
        Assert.Equivalent(source, copy, strict: true);
    }
}
