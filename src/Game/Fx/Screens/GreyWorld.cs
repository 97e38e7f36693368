namespace OrvikClient.Fx;

/// <summary>Takes the colours of what a scene lets step back, and gives them back, softly.</summary>
public static class GreyWorld
{
    private const float Seconds = 0.15f;

    public static void Fade(bool isGrey)
    {
        var stage = Engine.Current.Stage;
        float from = stage.Grey, to = isGrey ? 1 : 0;
        Tween.Kill(stage);
        Tween.Run(stage, Seconds, x => stage.Grey = float.Lerp(from, to, x));
    }

    /// <summary>At once, for a scene that ends.</summary>
    public static void End()
    {
        var stage = Engine.Current.Stage;
        Tween.Kill(stage);
        (stage.Grey, stage.ColorLayers) = (0, Stage.HighliteLayers);
    }
}
