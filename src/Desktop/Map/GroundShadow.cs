using System.Numerics;
using Desktop.Drawing;
using MapKit;
using Raylib_cs;

namespace Desktop.Map;

/// <summary>
/// A soft picture of the shadows around the player, seen from above. It is drawn anew only when he has moved on or something was built,
/// one step a frame, while the old picture is still shown.
/// </summary>
internal sealed class GroundShadow : IDisposable
{
    private const int PictureSize = 1024;
    private const float Reach = 200;

    /// <summary>Metres that the wanted middle may be away from the picture's.</summary>
    private const float Slack = 40;

    private readonly GpuProgram casters = new(MapShaders.ShadowVertex, MapShaders.Black);
    private readonly GpuProgram blur = new(MapShaders.PictureVertex, MapShaders.Blur);
    private RenderTexture2D shown = NewPicture();
    private RenderTexture2D sharp = NewPicture();
    private RenderTexture2D halfBlurred = NewPicture();
    private GridPoint shownMiddle;
    private GridPoint middle;
    private Vector3 toLight;
    private Step next = Step.Casters;

    private enum Step
    {
        Casters,
        BlurAcross,
        BlurDown,
        Idle,
    }

    public uint Picture => shown.Texture.Id;

    /// <summary>Houses have come or gone.</summary>
    public void Invalidate() => next = Step.Casters;

    /// <summary>Middle and half the size of the picture in the map's space.</summary>
    public Vector3 Area(GridPoint origin) => Area(origin, shownMiddle);

    public void Update(in MapFrame frame, GridPoint wanted, IReadOnlyList<GpuTile> tiles, GpuMesh fullPicture)
    {
        // Another light must not show the old shadows for a moment.
        bool atOnce = frame.Look.ToLight != toLight;
        var (east, south) = middle.MetresTo(wanted);
        if (atOnce || double.Hypot(east, south) > Slack)
            next = Step.Casters;
        if (next == Step.Idle)
            return;
        do
        {
            switch (next)
            {
                case Step.Casters:
                    toLight = frame.Look.ToLight;
                    middle = new(Snap(wanted.X), Snap(wanted.Y));
                    DrawCasters(frame.Origin, tiles);
                    break;
                case Step.BlurAcross:
                    DrawBlurred(sharp, halfBlurred, new(1f / PictureSize, 0), fullPicture);
                    break;
                case Step.BlurDown:
                    DrawBlurred(halfBlurred, sharp, new(0, 1f / PictureSize), fullPicture);
                    (shown, sharp) = (sharp, shown);
                    shownMiddle = middle;
                    break;
            }

            next++;
        }
        while (atOnce && next != Step.Idle);
    }

    public void Dispose()
    {
        casters.Dispose();
        blur.Dispose();
        foreach (var picture in new[] { shown, sharp, halfBlurred })
            Raylib.UnloadRenderTexture(picture);
    }

    /// <summary>One byte a pixel, and no depth: where the processor draws, it all lies in main memory.</summary>
    private static unsafe RenderTexture2D NewPicture()
    {
        const PixelFormat Format = PixelFormat.UncompressedGrayscale;
        var picture = new RenderTexture2D
        {
            Id = Rlgl.LoadFramebuffer(),
            Texture = new Texture2D
            {
                Id = Rlgl.LoadTexture(null, PictureSize, PictureSize, Format, 1),
                Width = PictureSize,
                Height = PictureSize,
                Mipmaps = 1,
                Format = Format,
            },
        };
        Rlgl.FramebufferAttach(picture.Id, picture.Texture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Raylib.SetTextureFilter(picture.Texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(picture.Texture, TextureWrap.Clamp);
        Raylib.BeginTextureMode(picture);
        Raylib.ClearBackground(Color.White);
        Raylib.EndTextureMode();
        return picture;
    }

    /// <summary>Whole texels: a new picture shows every shadow exactly where the old one had it.</summary>
    private static double Snap(double tiles)
    {
        const double Texel = 2 * Reach / PictureSize / GridPoint.TileEdge;
        return Math.Round(tiles / Texel) * Texel;
    }

    private static Vector3 Area(GridPoint origin, GridPoint middle)
    {
        var (east, south) = origin.MetresTo(middle);
        return new((float)east, (float)south, Reach);
    }

    private void DrawCasters(GridPoint origin, IReadOnlyList<GpuTile> tiles)
    {
        // The longest shadow of the highest houses.
        const float Longest = 80;
        var area = Area(origin, middle);
        Begin(sharp);
        Raylib.ClearBackground(Color.White);
        casters.Use();
        casters.Set("toLight", toLight);
        casters.Set("shadowArea", area);
        foreach (var tile in tiles)
        {
            var offset = tile.Offset(origin);
            casters.Set("offset", offset);
            foreach (var mesh in tile[MeshLayer.Solid].Concat(tile[MeshLayer.FarTrees]))
                mesh.Draw(offset, IsInReach);
        }

        End();

        bool IsInReach(MeshBlock block, Vector3 offset)
        {
            var middle = new Vector3(area.X, 0, area.Y);
            var away = Vector3.Abs(Vector3.Clamp(middle, offset + block.Min, offset + block.Max) - middle);
            return Math.Max(away.X, away.Z) < Reach + Longest;
        }
    }

    private void DrawBlurred(RenderTexture2D from, RenderTexture2D to, Vector2 stride, GpuMesh fullPicture)
    {
        Begin(to);
        blur.Use();
        blur.Set("from", -1f);
        blur.Set("stride", stride);
        blur.Set("picture", 0);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(from.Texture.Id);
        fullPicture.Draw();
        End();
    }

    private static void Begin(RenderTexture2D target)
    {
        Raylib.BeginTextureMode(target);
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
    }

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Raylib.EndTextureMode();
    }
}
