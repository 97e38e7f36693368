namespace OrvikClient.Data;

/// <summary>The map's colours at one time of day, with the circle that shows how far the player reaches.</summary>
public sealed class MapColorPreset : IAsset
{
    /// <summary>A look of the map kit, which also has the light: ByDay, ByNight or StoneWorld.</summary>
    public string look { get; set; } = "";

    /// <summary>The circle as far as things can be seen.</summary>
    public MapClickPreset.ViewSettings farSettings { get; set; } = new();

    /// <summary>The circle as far as things can be reached.</summary>
    public MapClickPreset.ViewSettings nearSettings { get; set; } = new();

    public MapClickPreset.WaveViewSettings[] waveSettings { get; set; } = [];
}
