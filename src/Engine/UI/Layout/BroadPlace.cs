using System.Globalization;
using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Where an element stands while the screen is broad: <c>&lt;Box at="bottom"&gt;&lt;BroadPlace at="r" pos="40 0" scale="1.3"/&gt;&lt;/Box&gt;</c>.
/// It then hangs in the screen, even if its parent is narrower. On other screens it stands where its element says.
/// </summary>
public sealed class BroadPlace : Component
{
    [NotCopied]
    private Usual? usual;

    [NotCopied]
    private float margin;

    public string At { get; set; } = "fill";

    public Vector2 Pos { get; set; }

    /// <summary>Distances from the edges, as elements have them. What also has a size keeps its proportions and grows until it reaches them.</summary>
    public string? In { get; set; }

    public string? Size { get; set; }

    public string? W { get; set; }

    public string? H { get; set; }

    public float Scale { get; set; } = 1;

    protected internal override void OnEnable() => Fit();

    protected internal override void OnUpdate() => Fit();

    private void Fit()
    {
        if (Owner.GetCanvas() is not { } canvas || Rect.Parent is not RectNode parent)
            return;
        float room = (canvas.Rect.Size.X - parent.Size.X) / 2;
        if (!canvas.IsBroad)
        {
            usual?.GiveBack(Rect);
            usual = null;
            return;
        }

        if (usual != null && room == margin)
            return;
        margin = room;
        usual ??= new Usual(Rect);
        usual.GiveBack(Rect);
        Rect.ReadAttribute("at", At);
        Read("size", Size);
        Read("w", W);
        Read("h", H);
        Rect.LocalScale = new Vector3(Scale, Scale, 1);
        float[] edges = [.. (In ?? "0 0 0 0").Split(' ').Select(x => float.Parse(x, CultureInfo.InvariantCulture))];
        if (In != null && Size != null)
        {
            var fits = (canvas.Rect.Size - new Vector2(edges[0] + edges[2], edges[1] + edges[3])) / Rect.Size;
            float scale = MathF.Min(fits.X, fits.Y);
            Rect.LocalScale = new Vector3(scale, scale, 1);
            Read("pos", FormattableString.Invariant($"{(edges[0] - edges[2]) / 2} {(edges[1] - edges[3]) / 2}"));
            return;
        }

        if (In != null || Rect.StretchesX || Rect.StretchesY)
        {
            float side = Rect.AnchorMin.X == 0.5f && !Rect.StretchesX ? 0 : margin;
            Read("in", FormattableString.Invariant($"{edges[0] - side} {edges[1]} {edges[2] - side} {edges[3]}"));

            // What stretches still ends at those edges.
            var fitted = Rect.SizeOffset - Rect.Size * (1 - 1 / Scale) * (Rect.AnchorMax - Rect.AnchorMin);
            var (fitsWidth, fitsHeight) = (Rect.FitsWidth, Rect.FitsHeight);
            Rect.SizeOffset = fitted;
            (Rect.FitsWidth, Rect.FitsHeight) = (fitsWidth, fitsHeight);
            return;
        }

        Read("pos", FormattableString.Invariant($"{Pos.X - (Rect.AnchorMin.X == 0.5f ? 0 : margin)} {Pos.Y}"));
    }

    private void Read(string name, string? value)
    {
        if (value != null)
            Rect.ReadAttribute(name, value);
    }

    private sealed class Usual(RectNode rect)
    {
        private readonly (Vector2 Min, Vector2 Max, Vector2 Pivot, Vector2 Size, Vector2 Place, Vector3 Scale) had =
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeOffset, rect.AnchoredPosition, rect.LocalScale);

        private readonly (bool Width, bool Height) fits = (rect.FitsWidth, rect.FitsHeight);

        public void GiveBack(RectNode to)
        {
            to.SetAnchors(had.Min, had.Max);
            (to.Pivot, to.SizeOffset, to.AnchoredPosition, to.LocalScale) = (had.Pivot, had.Size, had.Place, had.Scale);
            (to.FitsWidth, to.FitsHeight) = fits;
        }
    }
}
