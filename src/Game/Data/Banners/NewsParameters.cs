namespace OrvikClient.Data;

public sealed class NewsParameters : IAsset
{
    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    public Color titleColor { get; set; } = Color.White;
}
