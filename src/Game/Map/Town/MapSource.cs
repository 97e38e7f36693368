using LibCore.Running;
using MapKit;

namespace OrvikClient.Map;

/// <summary>Where the map's streets come from: the built-in town, or what the player or a script chose.</summary>
public static class MapSource
{
    /// <summary>The preference with the name that <see cref="TileSources.Open"/> takes.</summary>
    public const string Setting = "MapTiles";

    /// <summary>Taken where nobody has chosen. Only a game that somebody plays asks the web.</summary>
    public static PerGame<string> Usual { get; } = new(static () => "");

    /// <summary>Falls back to the town when the chosen source is not there.</summary>
    public static ITileSource Open()
    {
        string name = Engine.Current.Preferences.GetString(Setting, Usual.Value);
        try
        {
            return TileSources.Open(name, Path.Combine(Engine.Current.DataFolder, "tiles"));
        }
        catch (Exception ex) when (ex is ArgumentException or IOException or InvalidDataException)
        {
            DebugEx.DefaultLog.LogError($"The map shows the built-in town, because '{name}' cannot be opened: {ex.Message}");
            return new TownTiles();
        }
    }
}
