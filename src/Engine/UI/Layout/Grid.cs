using System.Numerics;

namespace SceneEngine;

/// <summary>Elements in columns of equal width; each row is as high as its highest element.</summary>
public sealed class Grid : Control
{
    private int cols = 3;
    private Vector2 gap = new(16);
    private bool centersLastRow;

    public int Cols
    {
        get => cols;
        set => Change(ref cols, Math.Max(1, value));
    }

    /// <summary>How many it has on a broad screen; 0 for as many as elsewhere.</summary>
    public int BroadCols { get; set; }

    /// <summary>The distance between columns and between rows.</summary>
    public Vector2 Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    /// <summary>A row that is not full stands in the middle.</summary>
    public bool CentersLastRow
    {
        get => centersLastRow;
        set => Change(ref centersLastRow, value);
    }

    private int Columns => BroadCols > 0 && Owner.GetCanvas() is { IsBroad: true } ? BroadCols : cols;

    protected override Vector2 MeasureContent(float available)
    {
        int columns = Columns;
        float width = CellWidth(available, columns), height = 0, row = 0;
        int count = 0;
        foreach (var child in Rect.ChildList)
        {
            if (child is not RectNode rect || !rect.TakesRoom)
                continue;
            if (count % columns == 0)
            {
                height += row + (count > 0 ? gap.Y : 0);
                row = 0;
            }

            row = MathF.Max(row, LayoutRules.Measure(rect, width).Y);
            count++;
        }

        return new Vector2(available, height + row);
    }

    protected override void ArrangeContent()
    {
        var (edges, size) = (InnerEdges, Rect.Size);
        int columns = Columns;
        float width = CellWidth(size.X - edges.X - edges.Z, columns);
        var corner = new Vector2(edges.X, size.Y - edges.Y) - size * Rect.Pivot;
        int count = 0, total = centersLastRow ? Rect.ChildList.Count(static x => x is RectNode { TakesRoom: true }) : 0;
        float height = 0, inset = 0;
        for (int i = 0; i < Rect.ChildList.Count; i++)
        {
            if (Rect.ChildList[i] is not RectNode rect || !rect.TakesRoom)
                continue;
            int column = count++ % columns;
            if (column == 0)
            {
                int missing = centersLastRow ? columns - Math.Min(columns, total - count + 1) : 0;
                inset = missing * (width + gap.X) / 2;
                corner.Y -= height == 0 ? 0 : height + gap.Y;
                height = RowHeight(i, columns, width);
            }

            LayoutRules.PlaceAndArrange(rect, new Rect(corner.X + inset + column * (width + gap.X), corner.Y - height, width, height));
        }
    }

    private float CellWidth(float available, int columns) => (available - gap.X * (columns - 1)) / columns;

    private float RowHeight(int first, int columns, float width)
    {
        float height = 0;
        int left = columns;
        for (int i = first; i < Rect.ChildList.Count && left > 0; i++)
        {
            if (Rect.ChildList[i] is not RectNode rect || !rect.TakesRoom)
                continue;
            height = MathF.Max(height, LayoutRules.Measure(rect, width).Y);
            left--;
        }

        return height;
    }
}
