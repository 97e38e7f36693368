namespace OrvikClient.UI.Core;

public enum ButtonColor
{
    Blue = 0,
    Green = 1,
    Orange = 2,
    Red = 3,
}
