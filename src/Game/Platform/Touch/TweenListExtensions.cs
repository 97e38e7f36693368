namespace OrvikClient.Platform;

public static class TweenListExtensions
{
    /// <summary>One list of both; none when there is neither.</summary>
    public static TweenList? And(Tween? anim1, Tween? anim2) => anim1 == null && anim2 == null ? null : new TweenList(anim1, anim2);

    /// <summary>For routines: yields until the list has ended.</summary>
    public static IWait? WaitForCompletition(this TweenList? list) => list;

    public static IWait? PlayAndWait(this TweenList? list) => list?.Play();
}
