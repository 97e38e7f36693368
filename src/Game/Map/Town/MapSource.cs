using LibCore.Running;
using MapKit;

namespace OrvikClient.Map;

/// <summary>Where the map's streets come from.</summary>
public static class MapSource
{
    /// <summary>What <see cref="TileSources.Open"/> takes. Only a game that somebody plays asks the web.</summary>
    public static PerGame<string> Name { get; } = new(static () => "town");

    /// <summary>Else the town is made up, and one place in it as good as another.</summary>
    public static bool IsReal => Name.Value is not ("" or "town");

    /// <summary>The map of the chosen source, with the names that the game has letters for.</summary>
    public static TileMap Open() => new(OpenSource()) { CanWrite = Engine.Current.Interface.Theme.FindText(TextStyle.Default).Face.CanWrite };

    /// <summary>Falls back to the town when the chosen source is not there.</summary>
    private static ITileSource OpenSource()
    {
        try
        {
            return TileSources.Open(Name.Value, Path.Combine(Engine.Current.DataFolder, "tiles"));
        }
        catch (Exception ex) when (ex is ArgumentException or IOException or InvalidDataException)
        {
            DebugEx.DefaultLog.LogError($"The map shows the built-in town, because '{Name.Value}' cannot be opened: {ex.Message}");
            return new TownTiles();
        }
    }
}
