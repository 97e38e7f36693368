namespace OrvikClient.UI.Controls;

/// <summary>What a <see cref="BannerInfoListItem"/> tells.</summary>
public interface IBannerInfoContext
{
    Texture? BannerImage { get; }

    Color TitleColor { get; }

    string Title { get; }

    string Info { get; }

    /// <summary>Seconds left; 0 when nothing ends.</summary>
    int TimeSec { get; }
}
