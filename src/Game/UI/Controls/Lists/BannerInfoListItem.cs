using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Host;

namespace OrvikClient.UI.Controls;

/// <summary>A picture in a list, with a title, a text and the time that is left. A tap on it does nothing by itself.</summary>
public class BannerInfoListItem : ScrollableItem
{
    private const float PressedLight = 0.8f;

    private readonly RawImage? bg;
    private readonly Text lbTitle;
    private readonly Text? lbInfo;
    private readonly SceneObject timer;
    private readonly Text? lbTimer;

    private long endUTC;

    [NotCopied]
    private GameEvents? followed;

    public RawImage? Bg => bg;

    /// <summary>The list that drags on it move.</summary>
    [NotCopied]
    public ScrollView? ScrollRect { get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    public virtual void Init(IBannerInfoContext ctx)
    {
        bg?.Texture = ctx.BannerImage;
        lbTitle.Value = ctx.Title;
        lbTitle.Color = ctx.TitleColor;
        lbInfo?.Value = ctx.Info;
        SetTimer(ctx.TimeSec);
    }

    /// <param name="timeSec">Seconds to count down; without any there is no countdown.</param>
    public virtual void SetTimer(int timeSec)
    {
        endUTC = GameplayTime.UtcTicks + timeSec * TimeSpan.TicksPerSecond;
        timer.SetActive(timeSec > 0);
        Follow(timeSec > 0 ? Client.S.GameEvents : null);
        UpdateTimer();
    }

    public void SetTitleAlpha(float a) => lbTitle.Color = lbTitle.Color with { A = a };

    protected override void OnClick(PointerData data)
    {
    }

    protected override void OnPressed(PointerData data) => Light(PressedLight);

    protected override void OnRelease(PointerData data) => Light(1);

    protected override void OnMoveOut(PointerData data) => Light(1);

    protected override void OnStartDrag(PointerData data) => Light(1);

    protected sealed override void OnDestroy() => DoOnDestroy();

    protected virtual void DoOnDestroy() => Follow(null);

    protected virtual void GameEvents_OnSecondsTick() => UpdateTimer();

    /// <summary>A press darkens the picture.</summary>
    private void Light(float share) => bg?.Color = new Color(share, share, share, bg.Color.A);

    /// <summary>The last second stays until somebody takes the banner away.</summary>
    private void UpdateTimer()
    {
        float left = MathF.Ceiling((float)GameplayTime.SecondsUntil(endUTC));
        if (left > 0)
            lbTimer?.Value = FormatUtils.FormatTimerDynamicShort(left);
    }

    private void Follow(GameEvents? events)
    {
        if (followed == events)
            return;
        followed?.OnSecondsTick -= GameEvents_OnSecondsTick;
        followed = events;
        followed?.OnSecondsTick += GameEvents_OnSecondsTick;
    }
}
