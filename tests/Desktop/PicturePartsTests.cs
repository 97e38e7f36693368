using System.Numerics;
using Desktop.Drawing;

namespace DesktopTests;

public class PicturePartsTests
{
    /// <summary>Beside each other, over each other, within each other, beyond the edge.</summary>
    [Fact]
    public void Whatever_lies_in_a_box_is_drawn_once()
    {
        (Vector2 Min, Vector2 Max)[] boxes =
        [
            (new(-0.8f, -0.6f), new(-0.2f, 0.4f)), (new(-0.4f, 0), new(0.4f, 0.8f)), (new(-0.3f, 0.1f), new(-0.1f, 0.2f)),
            (new(-0.8f, 0.6f), new(-0.6f, 0.8f)), (new(0.6f, -3), new(7, -0.4f)), (new(1.2f, 0), new(1.4f, 1)),
        ];
        var parts = new PictureParts();
        foreach (var (min, max) in boxes)
            parts.Add(min, max);
        parts.Cut();
        var all = parts.All.ToArray();
        for (float x = -0.95f; x < 1; x += 0.1f)
        {
            for (float y = -0.95f; y < 1; y += 0.1f)
            {
                var place = new Vector2(x, y);
                Assert.Equal(boxes.Any(Holds) ? 1 : 0, all.Count(Holds));

                bool Holds((Vector2 Min, Vector2 Max) box) => Vector2.Clamp(place, box.Min, box.Max) == place;
            }
        }
    }
}
