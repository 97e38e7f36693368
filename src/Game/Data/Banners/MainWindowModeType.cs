namespace OrvikClient.Data;

/// <summary>What the main screen shows.</summary>
public enum MainWindowModeType
{
    Map = 0,
    Shop = 1,
    Creatures = 2,
    Arena = 3,
    Campaign = 4,
    ArenaGladiatorBattle = 5,
    Inventory = 6,
}
