using RuvAzor.Data;

namespace OrvikClient.Platform;

/// <summary>Pieces of music that follow each other in any order.</summary>
public sealed class MusicPlayList : IAsset
{
    public PlayListEntry[] Entries { get; set; } = [];

    /// <param name="audioClip">The piece's name below "Music/".</param>
    /// <param name="world">Where alone it is played; everywhere when there is none.</param>
    public sealed record PlayListEntry(string audioClip, MapLayerType? world = null);
}
