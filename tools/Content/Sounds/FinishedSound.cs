namespace ContentTool.Sounds;

/// <summary>A sound as the game will play it, and what its definition promised.</summary>
/// <param name="Sound">The samples.</param>
/// <param name="Loops">Whether the end runs on into the beginning.</param>
/// <param name="IsMusic">Music is measured as a whole, an effect in its loudest tenth of a second.</param>
/// <param name="Loudness">The loudness that was asked for.</param>
/// <param name="Dark">How much darker than usual a piece is meant to be.</param>
internal sealed record FinishedSound(Stereo Sound, bool Loops, bool IsMusic, double Loudness, double Dark)
{
    public static FinishedSound Play(Definition definition, SoundBook book)
    {
        var o = definition.Head.Options;
        if (definition.Kind == "piece")
            return new FinishedSound(Band.Play(definition, book), o.Whole("loop", 1) != 0, true, o.Number("lufs", -20), o.Number("dark", 0));
        var effect = new Effect(definition, book);
        return new FinishedSound(effect.Play(), effect.Loops, false, effect.Target, 0);
    }
}
