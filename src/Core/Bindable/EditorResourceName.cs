/*
 * Lists what a parameter's description can refer to. No member is 0, so a default value names no
 * table; no reference at all is null.
 */
namespace LibCore.Bindable;

/// <summary>The table that a parameter refers to.</summary>
public enum EditorResourceName
{
    Cards = 1,
    Missions = 2,
    MissionHeroes = 3,
    MissionDialogs = 4,
    Towns = 5,
    BattleParams = 6,
    Decks = 7,
    Chests = 8,
    Abilities = 9,
    ShopItems = 10,
    ProfileAvatars = 11,
    ChestPresets = 12,
    MissionGroups = 13,
    TutorialSteps = 14,
    TutorialObjects = 15,
    ArenaNames = 16,
    AIPresets = 17,
    BonusPacks = 18,
}
