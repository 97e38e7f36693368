namespace OrvikClient.Platform;

/// <summary>Places to try the game at.</summary>
public enum DemoLocation
{
    NewYork = 0,
    Rome = 1,
    NewYork2 = 2,
    Venice = 3,
    SanFrancisco = 4,
    Berlin = 5,
    RioDeJaneiro = 6,
    Paris = 7,
    Budapest = 8,
    GrandCanyon = 9,
    Matterhorn = 10,
    London = 11,
    SearchMode = 12,
    NoGPSTest = 13,
    Custom = 14,
}
