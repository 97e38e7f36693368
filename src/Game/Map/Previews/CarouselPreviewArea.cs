using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;

namespace OrvikClient.Map;

/// <summary>
/// A small 3D scene behind a window with several things to choose from: one stands in the middle, its neighbours dimmed at the sides. While it is
/// shown, the main scene's sun is off.
/// </summary>
/// <typeparam name="TArea">The area's own class.</typeparam>
/// <typeparam name="TView">What is shown.</typeparam>
public abstract class CarouselPreviewArea<TArea, TView> : Singleton<TArea>
    where TArea : CarouselPreviewArea<TArea, TView>
    where TView : Component
{
    private const float SideFade = 0.7f;

    private readonly SceneObject root;

    /// <summary>Holds what is not shown.</summary>
    private readonly Node pool;

    private readonly Node centerRef;
    private readonly Node leftRef;
    private readonly Node rightRef;
    private readonly Camera previewCam;
    private readonly PreviewAreaRotator areaRotator;

    /// <summary>Height and size of the picture on screens of 16:9 and of 20:9.</summary>
    private readonly float minCamHeight = 22.5f;
    private readonly float maxCamHeight = 22.5f;
    private readonly float minCamSize = 19;
    private readonly float maxCamSize = 23.5f;

    private readonly List<(long DataRef, TView View)> entries = new(8);

    private int index;

    /// <summary>The one in the middle. Beyond the last comes the first one again.</summary>
    public int Index
    {
        get => entries.Count < 2 ? 0 : index;
        set => index = value < 0 ? entries.Count - 1 : value > entries.Count - 1 ? 0 : value;
    }

    /// <summary>-1 for nobody; of two, the other one stands on the right.</summary>
    public int LeftIndex => entries.Count < 3 ? -1 : (Index + entries.Count - 1) % entries.Count;

    public int RightIndex => entries.Count < 2 ? -1 : (Index + 1) % entries.Count;

    protected Node Pool => pool;

    protected TView? Centered => entries.ElementAtOrDefault(Index).View;

    protected long? CenteredRef => entries.Count == 0 ? null : entries[Index].DataRef;

    public void ShowNext() => Move(1);

    public void ShowPrev() => Move(-1);

    public virtual void Hide()
    {
        root.SetActive(false);
        MainSceneSun.SetShining(true);
        PutAway();
    }

    public void Rotate(Vector2 delta) => areaRotator.Rotate(delta);

    public void StopAnimations() => StopAllRoutines();

    protected override void OnCreate()
    {
        base.OnCreate();
        areaRotator.SaveLocalRotation();
        float k = GfxUtils.AspectRatioK_169_209();
        previewCam.Node.SetY(float.Lerp(minCamHeight, maxCamHeight, k));
        previewCam.OrthographicSize = float.Lerp(minCamSize, maxCamSize, k);
    }

    /// <summary>Shows a choice, with one of it in the middle; the last one when that is not among them.</summary>
    protected void Show<TData>(IEnumerable<TData> offered, Func<TData, TView?> spawn, long? centered)
        where TData : IGameDataItem
    {
        Clear();
        foreach (var data in offered)
        {
            if (spawn(data) is { } view)
                entries.Add((data.DataId, view));
        }

        Begin();
        leftRef.Owner.SetActive(true);
        rightRef.Owner.SetActive(true);
        Index = entries.FindIndex(x => x.DataRef == centered);
        ShowByIndex();
    }

    protected void ShowOne(long dataRef, TView? view)
    {
        Clear();
        if (view != null)
            entries.Add((dataRef, view));
        Begin();
        leftRef.Owner.SetActive(false);
        rightRef.Owner.SetActive(false);
        Index = 0;
        ShowByIndex();
    }

    /// <param name="fade">0 in the middle.</param>
    protected abstract void Place(TView view, float fade);

    /// <summary>Everybody back into the pool, and the platform as it was.</summary>
    protected void PutAway()
    {
        areaRotator.RestoreLocalRotation();
        StopAnimations();
        foreach (var (_, view) in entries)
            Put(view, pool, isShown: false);
    }

    private static void Put(TView view, Node parent, bool isShown)
    {
        view.Node.SetParent(parent, keepWorld: false);
        view.ResetPRS();
        view.Owner.SetActive(isShown);
    }

    private void Clear()
    {
        Hide();
        MainSceneSun.SetShining(false);
        foreach (var (_, view) in entries)
            view.Owner.Destroy();
        entries.Clear();
    }

    private void Begin()
    {
        PutAway();
        root.SetActive(true);
    }

    private void Move(int step)
    {
        PutAway();
        Index += step;
        ShowByIndex();
    }

    private void ShowByIndex()
    {
        foreach (var (place, shown, fade) in new[] { (centerRef, entries.Count == 0 ? -1 : Index, 0), (leftRef, LeftIndex, SideFade), (rightRef, RightIndex, SideFade) })
        {
            if (shown < 0)
                continue;
            Put(entries[shown].View, place, isShown: true);
            Place(entries[shown].View, fade);
        }
    }
}
