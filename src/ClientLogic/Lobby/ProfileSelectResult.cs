namespace OrvikClient.Logic;

public enum ProfileSelectResult
{
    LocalProfile = 0,
    RemoteProfile = 1,
}
