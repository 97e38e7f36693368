using OrvikClient.Helpers;

namespace OrvikClient.App;

/// <summary>Hints that come by themselves after the tutorial, where a screen has something new.</summary>
public sealed class SoftTutorialHints : Singleton<SoftTutorialHints>
{
    public bool AutoHintsEnabled { get; set; } = true;
}
