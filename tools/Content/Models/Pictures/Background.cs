using System.Numerics;

namespace ContentTool.Models.Pictures;

/// <summary>What sheets show behind a model: a light gradient of its own colour and a soft disc of light.</summary>
internal static class Background
{
    public static void Draw(Picture picture, Vector3 top, Vector3 bottom)
    {
        var middle = new Vector2(picture.Width / 2f, picture.Height * 0.46f);
        for (int y = 0; y < picture.Height; y++)
        {
            var colour = Vector3.Lerp(top, bottom, y / (float)picture.Height);
            for (int x = 0; x < picture.Width; x++)
            {
                float light = MathF.Max(0, 1 - Vector2.Distance(new Vector2(x, y), middle) / (picture.Height * 0.52f)) * 0.47f;
                picture.Blend(y * picture.Width + x, Vector3.Lerp(colour, Vector3.One, light), 1);
            }
        }
    }
}
