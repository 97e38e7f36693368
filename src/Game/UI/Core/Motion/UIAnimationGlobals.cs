using OrvikClient.Helpers;

namespace OrvikClient.UI.Core;

/// <summary>How long the interface's small movements take.</summary>
public sealed class UIAnimationGlobals : Singleton<UIAnimationGlobals>
{
    private readonly float counterLabelAnimTime = 1;
    private readonly float imagePulseTime = 1;

    public float CounterLabelAnimTime => counterLabelAnimTime;

    public float ImagePulseTime => imagePulseTime;
}
