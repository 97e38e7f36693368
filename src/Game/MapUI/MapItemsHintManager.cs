using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Map;
using OrvikClient.UI.Core;

namespace OrvikClient.MapUI;

/// <summary>The labels over the map's things. They follow them on the screen, and the nearest one lies on top.</summary>
public sealed class MapItemsHintManager : Singleton<MapItemsHintManager>
{
    /// <summary>Units above and below the icons at the sides within which labels begin to make way for them.</summary>
    private const float MakingWay = 90;

    private readonly RectNode content;
    private readonly RectNode pLeftIcons;
    private readonly RectNode pRightIcons;
    private readonly RectNode pRightIconsInner;
    private readonly RectNode pTools;
    private readonly MapItemHint hintPrefab;
    private readonly MapPetHint petHintPrefab;
    private readonly float hintsSortingTimePeriodSec = 0.1f;

    [NotCopied]
    private readonly List<MapItemHint> allHints = new(4);

    [NotCopied]
    private CharacterViewController? followed;

    private readonly HashSet<string> names = [];
    private float hintsSortingTimer = -1;
    private bool areHintsAllowed = true;

    /// <summary>Where the avatar stands on the ground; none until there is one.</summary>
    [NotCopied]
    public Vector2? PlayerWorldPos2D { get; private set; }

    /// <summary>None is seen while the player looks at one thing.</summary>
    public bool AllowHints
    {
        get => areHintsAllowed;
        set
        {
            if (SetPropertyUtility.SetStruct(ref areHintsAllowed, value))
                content.Owner.SetActive(value);
        }
    }

    /// <summary>Unseen until it gets something to show.</summary>
    public MapItemHint CreateHint()
    {
        var hint = hintPrefab.Instantiate(content);
        hint.IsActive = false;
        allHints.Add(hint);
        return hint;
    }

    public MapPetHint CreatePetHint()
    {
        var hint = petHintPrefab.Instantiate(content);
        hint.Owner.SetActive(true);
        return hint;
    }

    public void RemoveHint(MapItemHint hint)
    {
        allHints.Remove(hint);
        hint.Owner.Destroy();
    }

    /// <summary>The thing whose label is seen at some pixels; of several labels the one on top counts.</summary>
    internal PlaceView? FindPlaceAt(Vector2 pixels) =>
        allHints.Find(x => x.IsSeenAt(pixels))?.LinkedTransform?.GetComponentInParent<PlaceView>();

    /// <summary>Where a point of the map is seen, in an element's own space; none when it lies behind the camera.</summary>
    internal static Vector2? Project(Vector3 place, Node element)
    {
        if (MapEnvironmentController.S?.MainCamera is not { } camera || WindowManager.S?.UICamera is not { } uiCamera)
            return null;
        var seen = camera.WorldToScreen(place);
        return seen.Z > 0 && uiCamera.ScreenToLocal(element, seen.ToXY(), out var local) ? local : null;
    }

    /// <summary>How far a label may reach from the middle of the screen to a side, where the map's icons are.</summary>
    internal float RoomAt(bool isRight, float bottom, float top)
    {
        float edge = content.Size.X / 2, room = edge;
        ReadOnlySpan<RectNode> columns = isRight ? [pRightIcons, pRightIconsInner, pTools] : [pLeftIcons];
        foreach (var column in columns)
        {
            var icons = column.GetWorldRect();
            float away = Math.Max(icons.Min.Y - top, bottom - icons.Max.Y);
            room = Math.Min(room, float.Lerp(isRight ? icons.Min.X : -icons.Max.X, edge, Math.Clamp(away / MakingWay, 0, 1)));
        }

        return room;
    }

    protected override void OnStart()
    {
        StateManager.S?.OnStateChanged += S_OnStateChanged;
        CharacterViewController.OnReinitialized += S_OnReinitialized;
        S_OnReinitialized();
        hintsSortingTimer = hintsSortingTimePeriodSec;

        // What stood on the map before has no hint yet.
        MapPlaceManager.S?.UpdateVisibilities();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        StateManager.S?.OnStateChanged -= S_OnStateChanged;
        CharacterViewController.OnReinitialized -= S_OnReinitialized;
        followed?.OnPositionUpdated -= S_OnPositionUpdated;
    }

    protected override void OnLateUpdate()
    {
        foreach (var hint in allHints)
        {
            if (hint.IsActive)
                hint.UpdatePosition();
        }

        hintsSortingTimer -= Frame.Delta;
        if (hintsSortingTimer > 0)
            return;
        SortHints();
        hintsSortingTimer = hintsSortingTimePeriodSec;
    }

    private void S_OnStateChanged(GameState state)
    {
        if (state == GameState.GlobalMap)
            AllowHints = true;
    }

    private void S_OnReinitialized()
    {
        followed?.OnPositionUpdated -= S_OnPositionUpdated;
        followed = CharacterViewController.S;
        followed?.OnPositionUpdated += S_OnPositionUpdated;
        if (followed != null)
            S_OnPositionUpdated(followed.CurrentPosition);
    }

    private void S_OnPositionUpdated(Vector3 pos) => PlayerWorldPos2D = new Vector2(pos.X, pos.Z);

    /// <summary>The nearest one comes first, and of several with one name only that is read. Only what is out of order moves, so that nothing is drawn anew while everything stands still.</summary>
    private void SortHints()
    {
        allHints.RemoveAll(x => x is { IsActive: true, LinkedTransform: null });
        if (PlayerWorldPos2D is not { } player || allHints.Count == 0)
            return;
        foreach (var hint in allHints)
            hint.UpdateDistance(player);
        allHints.Sort(static (a, b) => a.Distance.CompareTo(b.Distance));
        names.Clear();
        foreach (var hint in allHints)
            hint.IsRepeated = hint is { IsActive: true, Name: { } name } && !names.Add(name);
        int place = content.Children.Count - 1;
        foreach (var hint in allHints)
        {
            if (hint.Node.SiblingIndex != place)
                hint.Node.SiblingIndex = place;
            place--;
        }
    }
}
