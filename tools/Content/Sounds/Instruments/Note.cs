namespace ContentTool.Sounds;

/// <summary>
/// One note: start and length in seconds, the key of the keyboard, how strongly it begins and ends
/// (0 to 1), where it comes from, and a factor for its loudness alone.
/// </summary>
internal readonly record struct Note(double Start, double Length, double Key, double Strength, double EndStrength, double Place = 0, double Gain = 1)
{
    public double End => Start + Length;
}
