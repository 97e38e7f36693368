namespace OrvikClient.UI.Controls;

/// <summary>A banner that tells of something to do and leads there.</summary>
public sealed class UIGameActivityTooltip : Component
{
    public enum GameActivityType
    {
        GameActivityArena = 0,
        GameActivityCampaign = 1,
        GameActivityMapTeleport = 2,
    }

    public void Init(GameActivityType type, Action? onClick)
    {
    }
}
