namespace OrvikClient.UI.Controls;

/// <summary>The banner of a way to play; one that is still closed is pale and has a lock.</summary>
public abstract class ModeListItem : BannerInfoListItem
{
    private readonly Control timerFrame;
    private readonly Control timerBg;
    private readonly SceneObject lockedIcon;
    private readonly float lockedAlpha = 0.5f;

    public override void Init(IBannerInfoContext ctx)
    {
        base.Init(ctx);
        var mode = (ModeItemCtx)ctx;
        lockedIcon.SetActive(mode.isLocked);
        float alpha = mode.isLocked ? lockedAlpha : 1;
        Bg?.Color = Bg.Color with { A = alpha };
        SetTitleAlpha(alpha);
        (timerFrame.Color, timerBg.Color) = (mode.timerFrameColor, mode.bgColor);
    }
}
