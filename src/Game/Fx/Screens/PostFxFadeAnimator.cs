using OrvikClient.Helpers;

namespace OrvikClient.Fx;

/// <summary>Fades a colour of the <see cref="BasicPostFx"/> beside it each time it is switched on.</summary>
public sealed class PostFxFadeAnimator : Component
{
    private readonly string propertyName = Material.MainColorName;
    private readonly Color srcColor = Color.White;
    private readonly Color dstColor = Color.Black;
    private readonly float animTimeSec = 1;
    private readonly EnvelopeF animK = new(0);

    private Material? mat;

    protected override void OnEnable()
    {
        mat = Owner.GetExistingComponent<BasicPostFx>()?.GetMaterial();
        animK.Set(0);
        animK.SetWithTime(1, animTimeSec);
        UpdateView();
    }

    protected override void OnUpdate()
    {
        animK.TimePass(Frame.Delta);
        if (animK.IsFadingOrJustFinished())
            UpdateView();
    }

    private void UpdateView() => mat?.Set(propertyName, Color.Lerp(srcColor, dstColor, animK.Get()));
}
