namespace SceneEngine;

/// <summary>One line of a text that has been laid out.</summary>
internal readonly record struct TextLine(List<TextRun> Runs)
{
    public float Width => Runs.Count == 0 ? 0 : Runs[^1].X + Runs[^1].Width;
}
