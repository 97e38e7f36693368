using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>
/// The tile that shows a reward, a price or an item everywhere: a picture with its count. A click tells what it is, or does what its owner wants.
/// </summary>
public sealed partial class InventorySingleItemView : ScrollableItem, IListRowItemView<InventoryItemViewModel>
{
    private const float VideoAnimationTime = 0.35f;
    private const float ShowingTime = 0.3f;
    private const float ShowingPause = 0.08f;

    /// <summary>By then every tile of a list has come in.</summary>
    private const float ListShowingTime = 0.9f;

    private readonly SceneObject? pGlow;
    private readonly Control frame;
    private readonly Image icon;
    private readonly RectNode? customIconRef;
    private readonly SceneObject counter;
    private readonly Text lbCount;
    private readonly Text? lbCountX2;
    private readonly Text? lbDoubleRewards;
    private readonly SceneObject? darkBg;
    private readonly SceneObject? brightBg;
    private readonly SceneObject? pVideo;
    private readonly Color emptyColor = Color.White;
    private readonly CreatureFrameView? creatureFrameView;
    private readonly SceneObject? pMark;
    private readonly SceneObject? selectIcon;

    [NotCopied]
    private Color normalColor = Color.White;

    [NotCopied]
    private CustomInventoryIcon? customInventoryIcon;

    [NotCopied]
    private Tween? showing;

    [NotCopied]
    private Tween? jump;

    private bool isClickable;
    private string locName = "";
    private string locDesc = "";

    [NotCopied]
    private Action? onClick;

    [NotCopied]
    public RewardInfo? RewardInfo { get; set; }

    /// <summary>A video may double it.</summary>
    public bool BonusX2Enabled { get; set; }

    [NotCopied]
    public Action<IListRowItemView<InventoryItemViewModel>>? OnItemClick { get; set; }

    /// <summary>The list that drags on it move.</summary>
    [NotCopied]
    public ScrollView? ScrollRect { get; set; }

    protected override ScrollView? MyScrollRect => ScrollRect;

    /// <summary>One count; of nothing the picture has no colours.</summary>
    public void InitSingle(string? icon, long count, bool useXSymbol, Color? iconColor = null)
    {
        ShowPicture(icon);
        this.icon.Color = iconColor ?? Color.White;
        this.icon.Gray = count == 0 ? 1 : 0;
        lbCount.Color = count < 0 ? UIGlobals.S.disabledRedColor : count == 0 ? emptyColor : normalColor;
        ShowCount(count == 0 ? null : useXSymbol ? $"x{count}" : $"{count}");
    }

    public void InitSingleCreature(CreatureRarityType rarity, string? icon, long count, bool useXSymbol)
    {
        InitSingle(icon, count, useXSymbol);
        ShowFrame(rarity, icon);
    }

    /// <summary>A count that is not certain.</summary>
    public void InitMinMax(string? icon, long min, long max)
    {
        ShowPicture(icon);
        this.icon.Gray = 0;
        ShowCount(min == max ? $"{min}" : $"{min}-{max}");
    }

    /// <summary>With a picture of several things.</summary>
    public void InitMinMax(CustomInventoryIcon icon, long min, long max)
    {
        InitMinMax((string?)null, min, max);
        customInventoryIcon = icon.Instantiate(customIconRef ?? Rect);
        customInventoryIcon.ResetPRS();
        customInventoryIcon.Owner.SetActive(true);
    }

    public void InitMinMaxCreature(CreatureRarityType rarity, string? icon, long min, long max)
    {
        InitMinMax(icon, min, max);
        ShowFrame(rarity, icon);
    }

    public void InitEmpty()
    {
        ShowPicture(null);
        ShowCount(null);
        isClickable = false;
        IsSelectedItem(false);
    }

    public void DeleteCustomIcon()
    {
        customInventoryIcon.OrNone()?.Owner.Destroy();
        customInventoryIcon = null;
    }

    /// <summary>A click tells what it is.</summary>
    public void SetupDialog(string locName, string locDesc) => (this.locName, this.locDesc, isClickable) = (locName, locDesc, true);

    public void SetupOnClick(Action onClick) => (this.onClick, isClickable) = (onClick, true);

    /// <summary>Gives it the colours of its kind.</summary>
    public void SetFrame(ResourceParameters? resource)
    {
        if (resource != null)
            frame.Skin = resource.frame;
    }

    public void SetCount(long count) => lbCount.Value = $"{count}";

    /// <summary>The count after a video has doubled it.</summary>
    public void SetX2Count(long count)
    {
        if (lbCountX2 == null)
        {
            SetCount(count);
            return;
        }

        lbCount.Owner.SetActive(false);
        lbCountX2.Owner.SetActive(true);
        lbCountX2.Value = $"{count}";
    }

    public void SetDoubleRewards(int count)
    {
        lbDoubleRewards?.Value = $"X{count}";
        lbDoubleRewards?.Owner.SetActive(true);
    }

    public void SetCounterBgType(bool isBrightColor)
    {
        if (darkBg == null || brightBg == null)
            return;
        brightBg.SetActive(isBrightColor);
        darkBg.SetActive(!isBrightColor);
    }

    public void EnableCounter(bool v) => counter.SetActive(v);

    public void SetCounterColor(Color color) => lbCount.Color = color;

    public void ShowMark(bool v) => pMark?.SetActive(v);

    public void IsSelectedItem(bool v) => selectIcon?.SetActive(v);

    public void SetGlowVisible(bool v) => pGlow?.SetActive(v);

    public void ShowVideoPanel(bool v) => pVideo?.SetActive(v);

    public void HideVideoAdsPanel() => ShowVideoPanel(false);

    /// <summary>Comes in after those before it.</summary>
    public void PlayShowing(int index)
    {
        Node.SetLocalScale(0);
        showing = Node.ScaleTo(1, ShowingTime).After(ShowingPause * (index + 1)).Eased(Ease.OutBack).Unscaled();
    }

    /// <summary>Jumps for joy. While it does already, nothing happens and nobody hears of an end.</summary>
    public void PlayVideoAdsRewardAnimation(Action? onFinish = null)
    {
        if (jump is { IsActive: true })
            return;
        jump = Tween.Run(this, VideoAnimationTime, t => Node.SetLocalScale(1 + 0.2f * MathF.Sin(MathF.PI * t)))
            .After(showing is { IsActive: true } ? ListShowingTime : 0).Unscaled().Then(() => onFinish?.Invoke());
    }

    protected override void OnCreate()
    {
        normalColor = lbCount.Color;
        SetGlowVisible(false);
        HideVideoAdsPanel();
        SetCounterBgType(isBrightColor: false);
        InitEmpty();
    }

    protected override void OnPressed(PointerData data) => SetGlowVisible(isClickable);

    protected override void OnRelease(PointerData data) => SetGlowVisible(false);

    protected override void OnMoveOut(PointerData data) => SetGlowVisible(false);

    protected override void OnStartDrag(PointerData data) => SetGlowVisible(false);

    protected override void OnClick(PointerData data)
    {
        if (!isClickable)
            return;
        if (onClick != null)
            onClick();
        else
            DoClickAsync().RunInParrallel(configureAwait: true);
    }

    private void ShowPicture(string? picture)
    {
        DeleteCustomIcon();
        creatureFrameView?.Owner.SetActive(false);
        icon.Src = picture;
        icon.Owner.SetActive(picture != null);
        ShowMark(false);
    }

    private void ShowCount(string? text)
    {
        lbCount.Value = text ?? "";
        lbCount.Owner.SetActive(text != null);
        lbCountX2?.Owner.SetActive(false);
        lbDoubleRewards?.Owner.SetActive(false);
    }

    private void ShowFrame(CreatureRarityType rarity, string? picture)
    {
        if (creatureFrameView == null)
            return;
        icon.Owner.SetActive(false);
        creatureFrameView.Owner.SetActive(true);
        creatureFrameView.SetCreature(rarity, picture, CreatureCollectionState.Collected, useGrayFilter: false);
    }
}
