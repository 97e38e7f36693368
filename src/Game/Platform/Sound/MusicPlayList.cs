using RuvAzor.Data;

namespace OrvikClient.Platform;

/// <summary>Pieces of music that follow each other in any order.</summary>
public sealed class MusicPlayList : IAsset
{
    public PlayListEntry[] Entries { get; set; } = [];

    /// <param name="audioClip">The piece's name below "Music/".</param>
    /// <param name="world">Where alone it is played; everywhere when there is none.</param>
    /// <param name="from">The player's hour from which on it is played.</param>
    /// <param name="to">The hour at which that ends, maybe on the next day; the same hour for a piece that suits all.</param>
    public sealed record PlayListEntry(string audioClip, MapLayerType? world = null, int from = 0, int to = 0);
}
