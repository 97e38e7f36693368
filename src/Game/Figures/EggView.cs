using OrvikClient.Map;

namespace OrvikClient.Figures;

/// <summary>An egg that a pet hatches from.</summary>
public sealed class EggView : Component
{
    private const string CrackClip = "Crack";

    public void StartCrack() => GetComponent<ClipPlayer>()?.Play(CrackClip);
}
