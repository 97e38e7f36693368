namespace RuvAzor.Data;

/// <summary>The kinds of game data that have texts of their own.</summary>
public enum LocCategory
{
    Chests = 0,
    Creatures = 1,
    ShopItems = 2,
    Resources = 3,
    GatheringEvents = 4,
    Campaigns = 5,
    Characters = 6,
    CreatureRarities = 7,
    Portals = 8,
    Bosses = 9,
    PointsOfInterest = 10,
    POITypes = 11,
    Contracts = 12,
    CreatureTypes = 13,
    CreatureClassifications = 14,
    CreatureElementals = 15,
    ModifierPresets = 16,
    MineShafts = 17,
    Pets = 18,
}
