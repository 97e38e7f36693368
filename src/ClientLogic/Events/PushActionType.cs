namespace OrvikClient.Logic;

public enum PushActionType
{
    Open = 0,
    Url = 1,
    Share = 2,
    Deeplink = 3,
}
