namespace OrvikClient.App;

/// <summary>A screen that may have a hint for the player.</summary>
public interface ITutorialHintProvider
{
    /// <summary>None while there is nothing to say.</summary>
    HintDisplayData? GetTutorialHint();
}
