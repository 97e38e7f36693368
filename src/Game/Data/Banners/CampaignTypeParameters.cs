namespace OrvikClient.Data;

public sealed class CampaignTypeParameters : IAsset
{
    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    public Color textColor { get; set; } = Color.White;

    public Color timerBackgroundColor { get; set; }

    public Color timerInnerBackgroundColor { get; set; }
}
