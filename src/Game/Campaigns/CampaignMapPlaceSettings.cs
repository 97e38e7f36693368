namespace OrvikClient.Campaigns;

/// <summary>On the map of an adventure: the colours that its window's head takes.</summary>
public sealed class CampaignMapPlaceSettings : Component
{
    public Color headerTitleColor { get; set; } = Color.White;

    public Color headerBackgroundColor { get; set; } = Color.White;
}
