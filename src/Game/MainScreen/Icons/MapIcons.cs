using OrvikClient.Helpers;
using OrvikClient.Logic;
using RuvAzor.Data;

namespace OrvikClient.MainScreen;

/// <summary>
/// The icons at the map's edges: keeps them up to date, has those that wait for the player swing one after the other, and puts what has no
/// room above the tools into a second column.
/// </summary>
public sealed class MapIcons : Component
{
    private readonly RectNode pLeftIcons;
    private readonly RectNode pRightIcons;
    private readonly RectNode pRightIconsInner;
    private readonly RectNode pTools;

    /// <summary>Seconds from one swing to the next.</summary>
    private readonly int swingInterval = 3;

    private readonly float gap = 18;

    [NotCopied]
    private readonly List<MapIcon> all = [], right = [];

    [NotCopied]
    private int seconds;

    [NotCopied]
    private MapIcon? lastSwung;

    /// <summary>Shows or hides all of them; the first steps have none.</summary>
    public void Show(bool v)
    {
        pLeftIcons.Owner.SetActive(v);
        pRightIcons.Owner.SetActive(v);
        pRightIconsInner.Owner.SetActive(v);
    }

    protected override void OnCreate()
    {
        right.AddRange(pRightIcons.Owner.GetComponentsInChildren<MapIcon>(includeInactive: true));
        all.AddRange([.. pLeftIcons.Owner.GetComponentsInChildren<MapIcon>(includeInactive: true), .. right]);
    }

    protected override void OnEnable()
    {
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += GameEvents_OnSecondsTick;
        UpdateView();
    }

    protected override void OnDisable()
    {
        if (Client.S?.GameEvents is not { } events)
            return;
        events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        events.OnSecondsTick -= GameEvents_OnSecondsTick;
    }

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes) => UpdateView();

    private void GameEvents_OnSecondsTick()
    {
        UpdateView();
        if (++seconds % swingInterval == 0)
            SwingNext();
    }

    private void UpdateView()
    {
        foreach (var icon in all)
            icon.UpdateView();
        ShareColumns();
    }

    /// <summary>From above, until the next one would reach the tools.</summary>
    private void ShareColumns()
    {
        float room = pRightIcons.GetWorldRect().Max.Y - pTools.GetWorldRect().Max.Y - gap;
        var column = pRightIcons;
        foreach (var icon in right)
        {
            if (icon.IsShown)
                room -= icon.GetComponent<Control>()!.Measure(icon.Rect.Size.X).Y;
            if (room < 0)
                column = pRightIconsInner;
            if (icon.Node.Parent != column)
                Move(icon, column);
        }
    }

    private void Move(MapIcon icon, RectNode column)
    {
        icon.Node.SetParent(column, keepWorld: false);
        icon.Node.SiblingIndex = right.Take(right.IndexOf(icon)).Count(x => x.Node.Parent == column);
    }

    private void SwingNext()
    {
        MapIcon? first = null, next = null;
        bool isPast = false;
        foreach (var icon in all)
        {
            if (icon.IsShown && icon.Waiting != null)
            {
                first ??= icon;
                next ??= isPast ? icon : null;
            }

            isPast |= icon == lastSwung;
        }

        lastSwung = next ?? first;
        lastSwung?.Waiting?.Punch(new Vector3(0, 0, 14), 0.8f, swings: 8);
    }
}
