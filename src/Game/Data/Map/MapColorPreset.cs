namespace OrvikClient.Data;

/// <summary>The map's colours at one time of day, with the circle that shows how far the player reaches.</summary>
public sealed class MapColorPreset : IAsset
{
    /// <summary>A look of the map kit: ByDay, ByNight or StoneWorld.</summary>
    public string look { get; set; } = "";

    /// <summary>The light on creatures and things.</summary>
    public Color lightColor { get; set; } = Color.White;

    public Color ambientColor { get; set; } = Color.White;

    public float lightIntensity { get; set; } = 1;

    public float lightYawDeg { get; set; }

    public float lightPitchDeg { get; set; } = 45;

    public float shadowStrength { get; set; } = 1;

    /// <summary>What the air sounds like.</summary>
    [Names(typeof(AudioClip))]
    public string? ambience { get; set; }

    /// <summary>The circle as far as things can be seen.</summary>
    public MapClickPreset.ViewSettings farSettings { get; set; } = new();

    /// <summary>The circle as far as things can be reached.</summary>
    public MapClickPreset.ViewSettings nearSettings { get; set; } = new();

    /// <summary>The ring at the player's feet.</summary>
    public MapClickPreset.ViewSettings playerSettings { get; set; } = new();

    public MapClickPreset.WaveViewSettings[] waveSettings { get; set; } = [];
}
