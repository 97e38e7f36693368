namespace OrvikClient.Figures;

/// <summary>An egg that a pet hatches from.</summary>
public sealed class EggView : Component
{
    private const string CrackClip = "Crack";

    /// <returns>Seconds until the shell opens.</returns>
    public float StartCrack()
    {
        if (GetComponent<ClipPlayer>() is not { } player || player.Find(CrackClip) is not { } crack)
            return 0;
        player.Play(CrackClip);
        return Math.Max(0, crack.EventFrame) / (float)crack.FrameRate;
    }
}
