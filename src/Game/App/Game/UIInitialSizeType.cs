namespace OrvikClient.App;

public enum UIInitialSizeType
{
    Autodetect = 0,
    ForcePhone = 1,
    ForceTablet = 2,
}
