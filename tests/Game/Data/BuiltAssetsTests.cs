using System.Collections;
using System.Reflection;
using LibCore.Serialization;
using OrvikClient.Data;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using SceneEngine.Models;

namespace GameTests.Data;

/// <summary>The parameter assets as the game loads them.</summary>
public class BuiltAssetsTests
{
    [Fact]
    public void Everything_in_the_game_data_has_a_look_and_all_it_names_exists() => Run((settings, data, resources) =>
    {
        var missing = new List<string>();
        void Check(object record, object? asset, ModelData? model = null)
        {
            if (asset == null)
                missing.Add($"{record}: no parameters");
            else
                missing.AddRange(MissingNames(asset, resources, model).Select(x => $"{record}: {x}"));
        }

        foreach (var type in data.Resources.Keys)
            Check(type, settings.LoadParameters(type));
        foreach (var rarity in data.CreatureRarities.Keys)
            Check(rarity, settings.LoadParameters(rarity));
        foreach (var species in data.Creatures.Values)
        {
            var parameters = settings.LoadParameters(species);
            string template = parameters?.View.creaturePrefabPath ?? "";
            Check(species, parameters?.View, resources.Load<SceneObject>(template)?.GetComponent<ModelRenderer>()?.Model);
        }

        foreach (var chest in data.Chests.Values.Where(x => x.AvailableToPlayer))
            Check(chest, settings.Chests[chest]);
        foreach (var item in data.ClickableItems.Values)
            Check(item, settings.ClickableItems[item]);
        foreach (var portal in data.Portals.Values)
            Check(portal, settings.Portals[portal]);
        foreach (var shaft in data.MineShafts.Values)
            Check(shaft, settings.LoadMineShaftParams(shaft.PrefabName));
        foreach (var campaign in data.Campaigns.Values)
        {
            Check(campaign, settings.Campaigns[campaign]);
            var map = resources.Load<SceneObject>(campaign.MapPointsPrefab);
            missing.AddRange(campaign.Missions.Where(x => map?.Node.Children.Any(place => place.Owner.Name == x.MapPoint) != true).Select(
                x => $"{campaign}: no place {x.MapPoint}"));
        }

        foreach (var layer in data.MapLayers.Values)
            Check(layer, settings.MapLayers[layer]);
        foreach (var gift in data.AdsGifts)
            Check(gift, settings.AdsGifts[gift]);
        foreach (var gathering in data.GatheringEvents)
            Check(gathering, settings.Events[gathering]);
        foreach (var pet in data.Pets.Values)
            Check(pet, settings.LoadPetViewParameters(pet));
        foreach (var type in Enum.GetValues<CampaignTypes>())
            Check(type, settings.LoadCampaignTypeParams(type));
        var icons = resources.Load<SpriteAtlas>("SpriteAtlases/StoreIcons")!;
        Check(nameof(icons), icons);
        missing.AddRange(data.ShopItems.Values.OfType<SingleItemData>().Where(x => x.IconName.Length > 0 && icons.Get(x.IconName) == null).Select(
            x => $"{x}: no picture {x.IconName}"));
        var looks = resources.Load<SceneObject>(nameof(UIGlobals))!.Instantiate().GetComponent<UIGlobals>()!;
        missing.AddRange(Enum.GetValues<QuestType>().Where(x => looks.GetQuestViewData(x).icon.Length == 0).Select(x => $"{x}: no icon"));
        missing.AddRange(Enum.GetValues<CreatureType>().Where(x => looks.GetCreatureTypeInfo(x).icon.Length == 0).Select(x => $"{x}: no icon"));

        Assert.Empty(missing);
    });

    [Fact]
    public void Every_model_can_be_placed_as_it_is() => Run((_, _, resources) =>
    {
        string[] models = [.. resources.NamesIn("Models").Select(x => x["Models/".Length..])];

        Assert.All(models, x => Assert.NotNull(resources.Load<SceneObject>(x)!.Instantiate().GetComponent<ModelRenderer>()!.Model));
        Assert.True(models.Length > 60);
    });

    /// <summary>The moment in the rules and the one in the picture are the same.</summary>
    [Fact]
    public void Blows_land_when_the_clips_show_it() => Run((settings, data, resources) =>
    {
        foreach (var species in data.Creatures.Values)
        {
            var view = settings.LoadParameters(species)!.View;
            var model = resources.Load<ModelData>($"Models/{view.creaturePrefabPath}")!;
            foreach (var type in Enum.GetValues<CreatureAbilityType>())
            {
                if (view.GetAbility(type) is { } ability)
                    Assert.Equal(model.FindClip(ability.anim!)!.EventFrame, ability.eventFrame);
            }

            Assert.Equal(model.FindClip(view.cAttackPlayer.anim!)!.EventFrame, view.cAttackPlayer.eventFrame);
        }
    });

    [Fact]
    public void A_species_without_one_of_its_assets_cannot_be_used() => Run((settings, data, resources) =>
    {
        var species = data.Creatures.Values.First();
        var incomplete = new CreatureData
        {
            DataId = -5,
            ViewPrefabName = species.ViewPrefabName,
            TargetPrefabName = species.TargetPrefabName,
            CatchingPrefabName = species.CatchingPrefabName,
            BattlePrefabName = "Nowhere",
        };

        Assert.Null(settings.LoadParameters(incomplete));
        resources.Add("Monsters/Nowhere", new CreatureBattleParameters());
        Assert.Same(settings.LoadParameters(incomplete), settings.LoadParameters(incomplete));
        Assert.NotNull(settings.LoadParameters(incomplete));
    });

    [Fact]
    public void Rewards_stand_in_the_order_of_all_lists() => Run((settings, _, _) =>
    {
        string[] rewards = ["KrakenPearl", "Exp", "Creature", "SoftCurrency", "RandomItems", "Chest"];

        Assert.Equal(
            ["Chest", "RandomItems", "Creature", "Exp", "SoftCurrency", "KrakenPearl"],
            rewards.Select(x => new RewardInfo { Type = new RewardType(x) }).SortedByOrder().Select(x => x.Type.name));
        Assert.Equal("?SoftCurrency:Name?", settings.LoadParameters(ResourceType.SoftCurrency)!.LocName);
        Assert.Equal("Rarity Epic (short)", settings.LoadParameters(CreatureRarityType.Epic)!.LocNameNameShort);
    });

    private static void Run(Action<GlobalSettings, FullClientData, Resources> test) => TestGame.Run(game =>
    {
        var resources = new Resources(Path.Combine(AppContext.BaseDirectory, "resources"));
        using var stage = new TestStage(game, resources);
        FastSerializer.Init(force: false);
        var data = FastSerializer.DeserializeStatic<FullClientData>(TestResources.Load("_gameData"))!;
        var template = resources.Load<SceneObject>(nameof(GlobalSettings));
        Assert.Empty(game.Log.Errors);
        var settings = template!.Instantiate().GetComponent<GlobalSettings>()!;
        test(settings, data, resources);
        Assert.DoesNotContain(game.Log.Lines, x => x.Contains("there is no clip", StringComparison.Ordinal));
    });

    private static IEnumerable<string> MissingNames(object asset, Resources resources, ModelData? model)
    {
        foreach (var member in asset.GetType().GetProperties().Where(x => x.GetIndexParameters().Length == 0
            && x.DeclaringType!.Namespace == typeof(GlobalSettings).Namespace))
        {
            object? value = member.GetValue(asset);
            if (member.GetCustomAttribute<NamesAttribute>() is { } names)
            {
                foreach (string name in value is string one ? [one] : (IEnumerable<string>?)value ?? [])
                {
                    if (names.Kind == typeof(ClipData) ? model?.FindClip(name) == null : resources.Load(name, names.Kind) == null)
                        yield return $"{member.Name}: no {names.Kind.Name} '{name}'";
                }
            }
            else if (value is IEnumerable many and not string)
            {
                foreach (string fault in many.Cast<object>().Where(IsPart).SelectMany(x => MissingNames(x, resources, model)))
                    yield return fault;
            }
            else if (value != null && IsPart(value))
            {
                foreach (string fault in MissingNames(value, resources, model))
                    yield return fault;
            }
        }
    }

    private static bool IsPart(object value) => value.GetType() is { IsClass: true } type
        && type.Namespace == typeof(GlobalSettings).Namespace;
}
