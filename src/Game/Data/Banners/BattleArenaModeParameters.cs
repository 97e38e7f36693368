namespace OrvikClient.Data;

public sealed class BattleArenaModeParameters : IAsset
{
    [Names(typeof(Texture))]
    public string? bannerImage { get; set; }

    public Color titleColor { get; set; } = Color.White;

    public Color bgColor { get; set; }

    public Color timerFrameColor { get; set; }
}
