/*
 * Times Serializer.Copy on a profile with 60 resources and 100 creatures, whose other parts are as
 * their constructors leave them. Register runs once before the measuring, because the copy relies
 * on the serializers it registers.
 */
using BenchmarkDotNet.Attributes;
using LibCore.Serialization;
using RuvAzor.Data;

namespace Bench;

/// <summary>The client copies the changed parts of the profile after every step of the rules, on the main thread.</summary>
[MemoryDiagnoser]
public class ProfileCopyBench
{
    /// <summary>
    /// The contents are fixed so that runs can be compared. Levels go from 0 to 29 and repeat, so
    /// creature 31 has level 1.
    /// </summary>
    private readonly ProfileFullInfo profile = new()
    {
        Base = new ProfileBase(),
        Progress = new ProfileProgress
        {
            Resources = Enumerable.Range(0, 60).ToDictionary(i => new ResourceType($"Resource{i}"), i => new ProfileResourceInfo { Amount = i }),
        },
        Collection = new ProfileCollection
        {
            BattleTeam = [1, 2, 3],
            Creatures =
            [
                .. Enumerable.Range(0, 100).Select(i => new CollectedCreatureInfo
                {
                    DataRef = i,
                    Level = i % 30,
                    Abilities = [new(CreatureAbilityType.Basic, 3), new(CreatureAbilityType.Additional, 2), new(CreatureAbilityType.Ultimate, 1)],
                }),
            ],
        },
        Items = new ProfileItems(),
        Shop = new ProfileShop(),
        Quests = new ProfileQuests(),
        Contracts = new ProfileContracts(),
        Campaign = new ProfileCampaign(),
        Tutorial = new ProfileTutorial(),
        Arena = new ProfileArena(),
    };

    /// <summary>
    /// Besides the data types' assembly, three types are given serializers of their own.
    /// </summary>
    [GlobalSetup]
    public void Register() => Serializer.RegisterSerializer(
        [typeof(ProfileFullInfo).Assembly],
        [new GlobalCoordinatesSerializer(), new ResourceTypeSerializer(), new RewardTypeSerializer()]);

    /// <summary>
    /// Copies the whole profile, so it shows the cost when every part has changed, not that of a
    /// usual step.
    /// </summary>
    [Benchmark]
    public ProfileFullInfo Copy() => Serializer.Copy(profile)!;
}
