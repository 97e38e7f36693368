namespace OrvikClient.UI.Controls;

/// <summary>What a <see cref="ModeListItem"/> tells.</summary>
public abstract class ModeItemCtx : IBannerInfoContext
{
    public Texture? BannerImage { get; init; }

    public Color TitleColor { get; init; }

    public string Title { get; init; } = "";

    public string Info { get; init; } = "";

    public int TimeSec { get; init; }

    public bool isLocked { get; init; }

    public Color timerFrameColor { get; init; }

    public Color bgColor { get; init; }
}
