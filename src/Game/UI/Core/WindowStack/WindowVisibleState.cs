namespace OrvikClient.UI.Core.WindowStack;

public enum WindowVisibleState
{
    Inivisble = 0,
    Showing = 1,
    Visible = 2,
    Hiding = 3,
}
