namespace OrvikClient.App;

public enum GameState
{
    Startup = 0,
    GlobalMap = 1,
    Catch = 2,
    Battle = 3,
}
