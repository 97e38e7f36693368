namespace OrvikClient.Data;

/// <summary>The rings that spread where the player taps the map.</summary>
public sealed class MapClickPreset : IAsset
{
    /// <summary>Segments of a drawn circle.</summary>
    public int segCount { get; set; } = 32;

    public float radius { get; set; } = 30;

    public WaveViewSettings[] waveSettings { get; set; } = [];

    public class ViewSettings
    {
        public Color centerColor { get; set; } = Color.White;

        public Color bgColor { get; set; } = Color.White;

        public Color borderColor { get; set; } = new(1, 0, 0);

        public float borderWidth { get; set; } = 1;
    }

    public sealed class WaveViewSettings : ViewSettings
    {
        public float startDelaySec { get; set; }

        public float restartPeriodSec { get; set; } = 1;

        public float animTimeSec { get; set; } = 1;

        public float circleWidth { get; set; } = 10;

        /// <summary>How many times its first size the ring has at the end.</summary>
        public float endSizeK { get; set; } = 1.3f;

        public Ease sizeAnim { get; set; } = Ease.InOutCubic;

        public Ease alphaFadeAnim { get; set; } = Ease.InOutCubic;

        /// <summary>How often the ring runs; below 1 it never ends.</summary>
        public int iterationCount { get; set; } = 2;
    }
}
