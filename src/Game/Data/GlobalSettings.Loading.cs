using System.Globalization;
using OrvikClient.Figures;
using RuvAzor.Data;

namespace OrvikClient.Data;

/// <content>Finds the parameters of things. What is missing gives none.</content>
public sealed partial class GlobalSettings
{
    private const string CreaturesResourcePath = "Monsters/";

    private static Resources Resources => Engine.Current.Resources;

    /// <summary>All four assets of a species; none while one of them is missing.</summary>
    public CreatureParams? LoadParameters(CreatureData? data)
    {
        if (data == null)
        {
            Log.LogError("Error! CreatureData is null");
            return null;
        }

        if (creatureParams.TryGetValue(data.DataId, out var known))
            return known;
        if (Resources.Load<CreatureViewParameters>(CreaturesResourcePath + data.ViewPrefabName) is not { } view
            || Resources.Load<CreatureTargetParameters>(CreaturesResourcePath + data.TargetPrefabName) is not { } target
            || Resources.Load<CreatureCatchingParameters>(CreaturesResourcePath + data.CatchingPrefabName) is not { } catching
            || Resources.Load<CreatureBattleParameters>(CreaturesResourcePath + data.BattlePrefabName) is not { } battle)
            return null;
        return creatureParams[data.DataId] = new CreatureParams(data, view, target, catching, battle);
    }

    public ResourceParameters? LoadParameters(ResourceType type)
    {
        if (resourceParams.TryGetValue(type, out var found))
            return found;
        Log.LogError($"Error! Cannot load resources data for {type}");
        return null;
    }

    public ResourceParameters? LoadParameters(RewardType rType)
    {
        if (FindParameters(rType) is { } found)
            return found;
        Log.LogError($"Error! Cannot load resources data for reward {rType}");
        return null;
    }

    /// <summary>The parameters of a reward that is a resource, as both have the same name; none for other rewards.</summary>
    public ResourceParameters? FindParameters(RewardType rType) => resourceParams.GetValueOrDefault(new ResourceType(rType.name));

    public CreatureRarityParameters? LoadParameters(CreatureRarityType rType)
    {
        if (creatureRarityParams.TryGetValue(rType, out var found))
            return found;
        Log.LogError($"Error! Cannot load resources data for rarity type {rType}");
        return null;
    }

    public CharacterView? LoadCharacterView(string name) => Resources.Load<CharacterView>($"Characters/{name}");

    /// <summary>The hand that stands for a player who has not chosen a character.</summary>
    public SceneObject? LoadMapGlove(string name) => Resources.Load<SceneObject>($"Gloves/{name}");

    /// <summary>The glove as its wearer sees it.</summary>
    public SceneObject? LoadCatchGlove(string name) => Resources.Load<SceneObject>($"Gloves/{name}@Catching");

    public SceneObject? LoadMagicWand(string name) => Resources.Load<SceneObject>($"Wands/{name}");

    public Sprite? LoadCreatureIcon(CreatureData? data) =>
        LoadParameters(data)?.View.avatarImage is { } name ? Resources.Load<Sprite>(name) : null;

    public PetViewParameters? LoadPetViewParameters(PetData data) => Resources.Load<PetViewParameters>($"Pets/{data.AbilityFxPrefabName}");

    public NewsParameters? LoadNewsParams(string name) => Resources.Load<NewsParameters>($"News/{name}");

    public GameActivityParameters? LoadGameActivityParams(string name) =>
        Resources.Load<GameActivityParameters>($"GameActivityTooltips/{name}");

    public CampaignTypeParameters? LoadCampaignTypeParams(string name) => Resources.Load<CampaignTypeParameters>($"CampaignTypes/{name}");

    public CampaignTypeParameters? LoadCampaignTypeParams(CampaignTypes campaignType) => LoadCampaignTypeParams(campaignType.ToString());

    public BattleArenaModeParameters? LoadArenaBattleModeParams(BattleArenaModeType bamType) =>
        Resources.Load<BattleArenaModeParameters>($"BattleArenaModes/{bamType}");

    public MineShaftParameters? LoadMineShaftParams(string name) => Resources.Load<MineShaftParameters>($"MineShafts/{name}");

    /// <param name="resourcePath">With {0} for the image's name.</param>
    public Texture? LoadTexture(string resourcePath, string imageName)
    {
        string path = string.Format(CultureInfo.InvariantCulture, resourcePath, imageName);
        var texture = Resources.Load<Texture>(path);
        if (texture == null)
            Log.LogError($"Cannot load texture form '{path}'");
        return texture;
    }

    public Texture? LoadBannerTexture(string imageName) => LoadTexture("Banners/{0}", imageName, "banner form");

    public Texture? LoadHelpInfoTexture(string imageName) => LoadTexture("HelpInfo/{0}", imageName, "help info texture from");

    public Texture? LoadCharacterAvatar(string imageName) => LoadTexture("CharacterAvatars/{0}", imageName);

    public Sprite? LoadCharacterAbilityIcon(string imageName)
    {
        string path = $"CharacterAbilityIcons/{imageName}";
        var sprite = Resources.Load<Sprite>(path);
        if (sprite == null)
            Log.LogError($"Cannot load Sprite frоm '{path}'");
        return sprite;
    }

    private Texture? LoadTexture(string resourcePath, string imageName, string kind)
    {
        var texture = LoadTexture(resourcePath, imageName);
        if (texture == null)
            Log.LogError($"Cannot load {kind} '{string.Format(CultureInfo.InvariantCulture, resourcePath, imageName)}'");
        return texture;
    }
}
