using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>
/// What the whole interface looks like beyond its theme: colours that mean something, icons and map effects. What is out of use or unknown
/// loses its colours by <see cref="Control.Gray"/>.
/// </summary>
public sealed partial class UIGlobals : Singleton<UIGlobals>
{
    private const string CustomIconsPath = "CustomIcons/";

    private static readonly LogCat Log = new("Core");

    private readonly CreatureTypeViewData[] creatureTypeViews = [];
    private readonly QuestViewData[] questTypeViews = [];

    [NotCopied]
    private readonly Dictionary<string, CustomInventoryIcon> customIcons = new(8);

    /// <summary>Of a creature's bar in the collection while it can be upgraded.</summary>
    public Color upgradeBarActive { get; private set; }

    public Color upgradeBarNormal { get; private set; }

    /// <summary>For abilities without an icon.</summary>
    public string defaultAbilityIcon { get; private set; } = "";

    /// <summary>Of what the player can't pay.</summary>
    public Color disabledRedColor { get; private set; }

    /// <summary>Of the shadow of a creature that the player does not know yet.</summary>
    public Color cUnknownIconColor { get; private set; }

    /// <summary>A surface of the theme.</summary>
    public string cUnknownFrame { get; private set; } = "";

    public Color cRatingColor { get; private set; } = Color.White;

    public Color cAddRatingColor { get; private set; } = Color.White;

    public Color cRemoveRatingColor { get; private set; } = Color.White;

    /// <summary>For rewards of several things that have no icon of their own.</summary>
    public CustomInventoryIcon defaultIcon { get; private set; }

    /// <summary>Pictures for what the shop sells, by the names in the game data.</summary>
    public SpriteAtlas storeIcons { get; private set; } = new();

    public Color fewMagicCrystalsColor { get; private set; }

    public Color regularMagicCrystalsColor { get; private set; }

    public Color manyMagicCrystalsColor { get; private set; }

    public Color MapMovementNoEnergyColor { get; private set; } = new(1, 0, 0);

    public PlayerImprovementInfoText[] playerImprovementInfoTexts { get; private set; } = [];

    public Color cCatchingSuccessfulColor { get; private set; } = Color.White;

    public Color cCatchingFailedColor { get; private set; } = Color.White;

    public Color regularQuestIconColor { get; private set; }

    public Color eventCreatureMarkerColor { get; private set; }

    public Color assaultingEnemyColor { get; private set; }

    public string bossHintIcon { get; private set; } = "";

    public string contractGiverHintIcon { get; private set; } = "";

    public string exorcismCreatureIcon { get; private set; } = "";

    public string powerMeterCreatureIcon { get; private set; } = "";

    public string exorcismGlobalEventCreatureIcon { get; private set; } = "";

    public string contractDeliveryReceiverHintIcon { get; private set; } = "";

    public string duelistIcon { get; private set; } = "";

    public ParticleFx? bossFx { get; private set; }

    public ParticleFx? duelistFx { get; private set; }

    public ParticleFx? globalCreatureFx { get; private set; }

    public ParticleFx? contractGiverFx { get; private set; }

    public ParticleFx? exorcismGlobalEventFx { get; private set; }

    public ParticleFx? ScreenTapParticleFx { get; private set; }

    /// <summary>The rating, and what it has won or lost.</summary>
    public string MakeRatingString(int rating, int delta)
    {
        string text = FormatUtils.Colored(cRatingColor, $"{Math.Max(0, rating)}");
        return delta switch
        {
            > 0 => text + FormatUtils.Colored(cAddRatingColor, $" (+{delta})"),
            < 0 => text + FormatUtils.Colored(cRemoveRatingColor, $" ({delta})"),
            _ => text,
        };
    }

    /// <summary>What the shop names a picture for has that one, everything else the picture of its kind.</summary>
    public string? GetStoreIcon(SingleItemData data) =>
        storeIcons.Get(data.IconName) is { } own ? own
        : data.Item.Type == RewardType.Creature && StaticData.S.Creatures.TryGetValue(data.Item.DataRef, out var species) ? GlobalSettings.S.LoadParameters(species)?.View.avatarImage
        : data.Item.Type == RewardType.Chest && StaticData.S.Chests.TryGetValue(data.Item.DataRef, out var chest) ? GlobalSettings.S.Chests[chest]?.icon
        : GetStoreIcon(data.Item.Type);

    public string? GetStoreIcon(RewardType rewardType) => GlobalSettings.S.FindParameters(rewardType)?.shopIcon;

    public string? GetDefaultIcon(RewardType rewardType) => GlobalSettings.S.FindParameters(rewardType)?.defaultIcon;

    public CustomInventoryIcon? LoadCustomIcon(string iconName)
    {
        string name = iconName.ToLowerInvariant();
        if (customIcons.TryGetValue(name, out var known))
            return known;
        // The name comes from the game data: only what the catalogue has counts.
        if (!Engine.Resources.Has<SceneObject>(CustomIconsPath + name) || Engine.Resources.Load<CustomInventoryIcon>(CustomIconsPath + name) is not { } loaded)
        {
            Log.LogError($"Error loading custom inventory icon '{name}'");
            return null;
        }

        return customIcons[name] = loaded;
    }

    public CreatureTypeViewData GetCreatureTypeInfo(CreatureType v) => Find(creatureTypeViews, x => x.creatureType == v, v);

    public QuestViewData GetQuestViewData(QuestType v) => Find(questTypeViews, x => x.questType == v, v);

    public Color GetQuestItemColor(QuestItemInfo info) => regularQuestIconColor;

    /// <summary>Opens the card of a species.</summary>
    public void ShowCreatureWindow(CreatureData data) =>
        WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(
            new CreatureInfoPopupWindow.WindowArgs { Model = new PlayerCreatureInfoModel(data, isUpgradesEnabled: false) });

    /// <summary>What has no look of its own is shown plainly; a window must not fail for it.</summary>
    private static T Find<T>(T[] views, Predicate<T> isWanted, Enum kind)
        where T : new()
    {
        if (Array.Find(views, isWanted) is { } found)
            return found;
        Log.LogError($"Error! There is no view for {kind.GetType().Name} {kind}");
        return new T();
    }
}
