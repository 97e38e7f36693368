/*
 * Keeps a list of options and the number of the chosen one, and builds the rows of the drop-down
 * list from them whenever it opens. A click reaches SetOpen through OnPointer and IsOpen; there
 * the pattern is cloned once per option. A click on a row closes the list first and then sets
 * Selected, which updates the label and raises Changed. Whether it is open is not stored here but
 * read from the list object's own active state.
 */
using System.Numerics;

namespace SceneEngine;

/// <summary>
/// One of several options. The text named <c>label</c> shows the chosen one; a click opens <c>list</c>, whose first child is the pattern
/// of its rows: buttons with a text named <c>label</c>. A press beside the list closes it.
/// </summary>
public sealed class Dropdown : Button
{
    private readonly List<DropdownOption> options = [];
    private int selected = -1;

    /// <summary>Also told when code chooses.</summary>
    public event Action<int>? Changed;

    public IReadOnlyList<DropdownOption> Options => options;

    /// <summary>The chosen option's number, -1 for none.</summary>
    public int Selected
    {
        get => selected;
        set
        {
            // Without options the upper bound is -1 as well, so nothing can be chosen; with three,
            // 7 becomes 2.
            int wanted = Math.Clamp(value, -1, options.Count - 1);
            if (wanted == selected)
                return;
            selected = wanted;
            ShowSelected();
            Changed?.Invoke(wanted);
        }
    }

    public bool IsOpen
    {
        get => List is { ActiveSelf: true };
        set
        {
            if (List is { } list && list.ActiveSelf != value)
                SetOpen(list, value);
        }
    }

    private SceneObject? List => Node.Find("list")?.Owner;

    public void SetOptions(IEnumerable<DropdownOption> wanted)
    {
        options.Clear();
        options.AddRange(wanted);
        // The number is kept, not the option: 4 becomes 1 when two options are left, and -1 when
        // none are. Changed is not raised.
        selected = Math.Min(selected, options.Count - 1);
        ShowSelected();
    }

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click && Interactable)
            IsOpen = !IsOpen;
        base.OnPointer(kind, data);
    }

    protected internal override void OnEnable() => ShowSelected();

    protected internal override void OnUpdate()
    {
        // The dropdown itself counts as inside: if a press on it closed the list, the click that
        // follows would open it again.
        if (IsOpen && Engine.Input.Touches.Any(x => x.Phase == TouchPhase.Began && !IsInside(x.Position)))
            IsOpen = false;
    }

    protected internal override void OnDisable()
    {
        IsOpen = false;
        base.OnDisable();
    }

    /// <summary>The list hangs by its anchors.</summary>
    private protected override bool IsInLine(RectNode child) => base.IsInLine(child) && child.Owner != List;

    protected override void Arranged()
    {
        // IsInLine keeps the list out of the row, so it is fitted here, with the dropdown's width
        // as its room.
        if (IsOpen)
            LayoutRules.FitAndArrange((RectNode)List!.Node, Rect.Size.X);
    }

    private bool IsInside(Vector2 pixel)
    {
        var hit = Engine.Interface.FindHit(pixel)?.Node;
        while (hit != null && hit != Node)
            hit = hit.Parent;
        return hit != null;
    }

    private void SetOpen(SceneObject list, bool open)
    {
        list.SetActive(open);
        if (!open || list.Node.Children.Count == 0)
            return;
        var pattern = list.Node.Children[0].Owner;
        // The pattern at 0 stays; the rest is copied first, so that destroying rows cannot disturb
        // the loop.
        foreach (var old in list.Node.Children.Skip(1).ToArray())
            old.Owner.Destroy();
        pattern.SetActive(false);
        for (int i = 0; i < options.Count; i++)
        {
            // Each handler needs its own copy: they would share i, which ends at options.Count.
            int index = i;
            var row = pattern.Instantiate(list.Node);
            SetLabel(row.Node, options[i].Text);
            row.GetComponent<Button>()!.Click += () =>
            {
                IsOpen = false;
                Selected = index;
            };
            row.SetActive(true);
        }
    }

    private void ShowSelected()
    {
        if (Node.Find("label") != null)
            SetLabel(Node, selected < 0 ? "" : options[selected].Text);
    }

    private static void SetLabel(Node row, string text)
    {
        if (row.Find("label")?.Owner.GetComponent<Text>() is { } label)
            label.Value = text;
    }
}
