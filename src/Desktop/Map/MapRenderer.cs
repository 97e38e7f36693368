using System.Numerics;
using Desktop.Drawing;
using MapKit;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Map;

/// <summary>
/// Draws the map inside a frame of raylib. Each frame: <see cref="Prepare"/> before anything is drawn, <see cref="DrawSolids"/>,
/// then the game's own objects, then <see cref="DrawGround"/>, which needs their depth. Everything flat lies in one plane and is drawn last,
/// in its order and without writing depth: nothing can flicker.
/// </summary>
public sealed class MapRenderer : IDisposable
{
    private const float Edge = (float)GridPoint.TileEdge;
    private const float HighestHouse = 70;

    /// <summary>From here on a tile shows its simple trees.</summary>
    private const float FarTrees = 170;

    /// <summary>New tiles go to the graphics card in pieces, so that no frame stutters.</summary>
    private const int BytesPerFrame = 700_000;

    /// <summary>Waves and wind hang on metres from an anchor, which stays while the scene's zero point moves.</summary>
    private const double LongestDrift = 20_000;

    private static readonly MeshLayer[] FlatLayers =
        [MeshLayer.Land, MeshLayer.Shore, MeshLayer.Water, MeshLayer.RoadEdge, MeshLayer.Road, MeshLayer.Marking];

    private readonly List<GpuTile> tiles = [];
    private readonly GpuProgram sky = new(MapShaders.PictureVertex, MapShaders.Sky);
    private readonly GpuProgram solid = new(MapShaders.Vertex, MapShaders.Solid);
    private readonly GpuProgram ground = new(MapShaders.Vertex, MapShaders.Ground);
    private readonly GpuProgram contact = new(MapShaders.Vertex, MapShaders.Contact);
    private readonly GpuProgram shadowed = new(MapShaders.Vertex, MapShaders.ShadowedGround);
    private readonly GpuMesh earth = new(Scenery.Square(3000));
    private readonly GpuMesh fullPicture = new(Scenery.Square(1));
    private readonly GpuMesh rocks = new(Scenery.FloatingRocks());
    private readonly GroundShadow shadow = new();
    private readonly StreetNames names;
    private readonly Comparison<GpuTile> nearestFirst;
    private GridPoint anchor;
    private readonly List<GpuTile> visible = [];
    private readonly List<GpuTile> complete = [];
    private MapFrame frame = null!;
    private MapLook? look;
    private Vector3[] palette = [];
    private Vector3 eye;
    private Vector3 forward;
    private Vector3 right;
    private Matrix4x4 view;
    private Matrix4x4 projection;

    /// <param name="nameFont">For street names; names with letters that it lacks are left out.</param>
    public MapRenderer(SKTypeface nameFont)
    {
        names = new(nameFont);
        nearestFirst = (a, b) => Distance(a).CompareTo(Distance(b));
    }

    /// <summary>All built tiles are on the screen's side.</summary>
    public bool IsComplete => tiles.TrueForAll(x => x.IsComplete);

    /// <summary>Takes over new tiles and the frame's camera. It draws into textures of its own, so call it outside of any other drawing.</summary>
    public void Prepare(MapFrame next, TileMap map)
    {
        frame = next;
        SetCamera();
        TakeTiles(map);
        var ahead = Vector3.Normalize(new Vector3(forward.X, 0, forward.Z)) * 60;
        var player = Flip(frame.Player);
        var focus = new GridPoint(
            frame.Origin.X + ((player.X + ahead.X) / GridPoint.TileEdge), frame.Origin.Y + ((player.Z + ahead.Z) / GridPoint.TileEdge));
        complete.Clear();
        visible.Clear();
        foreach (var tile in tiles)
        {
            if (!tile.IsComplete)
                continue;
            complete.Add(tile);
            if (IsVisible(tile))
                visible.Add(tile);
        }

        visible.Sort(nearestFirst);
        shadow.Update(frame, focus, complete, fullPicture);
        if (look == frame.Look)
            return;
        look = frame.Look;
        palette = [.. look.Palette];
    }

    /// <summary>Sky, houses and trees, onto a target whose depth has been cleared.</summary>
    public void DrawSolids()
    {
        Rlgl.DrawRenderBatchActive();
        DrawSky();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Use(solid);
        solid.Set("watched", Flip(frame.Watched) + new Vector3(0, 3.5f, 0));
        DrawLayer(solid, MeshLayer.Solid);
        foreach (var tile in visible)
        {
            solid.Set("offset", tile.Offset(frame.Origin));
            foreach (var mesh in tile[Distance(tile) < FarTrees ? MeshLayer.Trees : MeshLayer.FarTrees])
                mesh.Draw();
        }

        if (frame.Look.HasFloatingRocks)
        {
            solid.Set("offset", Flip(frame.Player) with { Y = 1.5f * MathF.Sin(frame.Time * 0.4f) });
            rocks.Draw();
        }

        End();
    }

    /// <summary>Everything flat, behind all that stands on it.</summary>
    public void DrawGround()
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableColorBlend();
        Use(ground);
        DrawEarth(ground);
        foreach (var layer in FlatLayers)
            DrawLayer(ground, layer);

        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Use(contact);
        DrawLayer(contact, MeshLayer.Contact);

        // Changing the blend mode flushes raylib's batch, which takes the shader away.
        if (frame.Look.Lamps > 0)
        {
            Rlgl.SetBlendMode(BlendMode.Additive);
            ground.Use();
            DrawLayer(ground, MeshLayer.LampLight);
        }

        const int DestinationColour = 0x0306;
        const int Add = 0x8006;
        Rlgl.SetBlendFactors(DestinationColour, 0, Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Use(shadowed);
        shadowed.Set("shadows", 0);
        shadowed.Set("shadowArea", shadow.Area(frame.Origin));
        shadowed.Set("shadowColour", frame.Look.Shadow);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(shadow.Picture);
        DrawEarth(shadowed);
        Rlgl.DisableTexture();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        End();

        Rlgl.DisableDepthMask();
        names.Draw(frame, visible, eye, right, view, projection);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    public void Dispose()
    {
        tiles.ForEach(x => x.Dispose());
        foreach (var part in new IDisposable[] { sky, solid, ground, contact, shadowed, earth, fullPicture, rocks, shadow, names })
            part.Dispose();
    }

    /// <summary>Between the game's space (z north) and the map's (z south).</summary>
    private static Vector3 Flip(Vector3 place) => place with { Z = -place.Z };

    private static void End()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.EnableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableDepthMask();
    }

    private void SetCamera()
    {
        var camera = frame.Camera;
        eye = Flip(camera.Eye);
        forward = Vector3.Normalize(Flip(camera.Target) - eye);
        right = Vector3.Normalize(Vector3.Cross(forward, Vector3.UnitY));
        view = Matrix4x4.CreateLookAt(eye, Flip(camera.Target), Vector3.UnitY);
        projection = Matrix4x4.CreatePerspectiveFieldOfView(camera.FieldOfView * MathF.PI / 180, frame.Aspect, camera.Near, camera.Far);

        // OpenGL's depth runs from -1 and not from 0.
        projection.M33 = -(camera.Far + camera.Near) / (camera.Far - camera.Near);
        projection.M43 = -2 * camera.Far * camera.Near / (camera.Far - camera.Near);
    }

    private void TakeTiles(TileMap map)
    {
        for (int i = tiles.Count - 1; i >= 0; i--)
        {
            if (!tiles[i].Tile.IsDropped)
                continue;
            tiles[i].Dispose();
            tiles.RemoveAt(i);
        }

        for (int i = 0; i < map.Tiles.Count; i++)
        {
            if (map.Tiles[i].TakeMesh() is { } mesh)
                tiles.Add(new(map.Tiles[i], mesh));
        }

        for (int bytes = 0; bytes < BytesPerFrame && tiles.Find(static x => !x.IsComplete) is { } tile;)
        {
            bytes += tile.Upload();
            if (tile.IsComplete)
                shadow.Invalidate();
        }
    }

    private float Distance(GpuTile tile)
    {
        var offset = tile.Offset(frame.Origin);
        return new Vector2(
            Math.Clamp(eye.X, offset.X, offset.X + Edge) - eye.X,
            Math.Clamp(eye.Z, offset.Z, offset.Z + Edge) - eye.Z).Length();
    }

    /// <summary>Whether a tile's box is not wholly beyond the fog or one side of the picture.</summary>
    private bool IsVisible(GpuTile tile)
    {
        if (Distance(tile) > frame.Look.FogEnd)
            return false;
        var offset = tile.Offset(frame.Origin);
        var viewProjection = view * projection;
        Span<int> outside = stackalloc int[5];
        for (int i = 0; i < 8; i++)
        {
            var corner = offset + new Vector3((i & 1) * Edge, (i >> 2) * HighestHouse, ((i >> 1) & 1) * Edge);
            var p = Vector4.Transform(new Vector4(corner, 1), viewProjection);
            outside[0] += p.X < -p.W ? 1 : 0;
            outside[1] += p.X > p.W ? 1 : 0;
            outside[2] += p.Y < -p.W ? 1 : 0;
            outside[3] += p.Y > p.W ? 1 : 0;
            outside[4] += p.W < 0 ? 1 : 0;
        }

        return !outside.Contains(8);
    }

    private void Use(GpuProgram program)
    {
        var (east, south) = anchor.MetresTo(frame.Origin);
        if (double.Hypot(east, south) > LongestDrift)
        {
            anchor = frame.Origin;
            (east, south) = (0, 0);
        }

        var look = frame.Look;
        program.Use();
        program.Set("viewProjection", view * projection);
        program.Set("offset", Vector3.Zero);
        program.Set("drift", new Vector2((float)east, (float)south));
        program.Set("palette", palette.AsSpan());
        program.Set("time", frame.Time);
        program.Set("eye", eye);
        program.Set("fog", look.Fog);
        program.Set("fogRange", new Vector2(look.FogStart, look.FogEnd));
        program.Set("mist", look.Mist);
        program.Set("lamps", look.Lamps);
        program.Set("sun", look.Sun);
        program.Set("ambient", look.Ambient);
        program.Set("toLight", look.ToLight);
        program.Set("glow", look.Glow);
        program.Set("skyLow", look.SkyLow);
    }

    private void DrawLayer(GpuProgram program, MeshLayer layer)
    {
        foreach (var tile in visible)
        {
            if (tile[layer].Count == 0)
                continue;
            program.Set("offset", tile.Offset(frame.Origin));
            foreach (var mesh in tile[layer])
                mesh.Draw();
        }
    }

    /// <summary>The earth goes with the eye and reaches beyond the fog.</summary>
    private void DrawEarth(GpuProgram program)
    {
        program.Set("offset", new Vector3(eye.X, 0, eye.Z));
        earth.Draw();
    }

    private void DrawSky()
    {
        var look = frame.Look;
        float halfHeight = MathF.Tan(frame.Camera.FieldOfView * MathF.PI / 360);
        var up = Vector3.Cross(right, forward);

        // Below the horizon the ground covers all; drawing the sky there would cost time for nothing.
        // The earth ends a little before the horizon: the more, the higher the eye is.
        float horizon = ((-forward.Y / MathF.Sqrt(Math.Max(1e-6f, 1 - (forward.Y * forward.Y)))) - (eye.Y / frame.Camera.Far)) / halfHeight;
        if (horizon > 1)
            return;
        Rlgl.DisableDepthTest();
        Rlgl.DisableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.DisableBackfaceCulling();
        sky.Use();
        sky.Set("from", Math.Max(-1, horizon - 0.03f));
        sky.Set("forward", forward);
        sky.Set("right", right * (halfHeight * frame.Aspect));
        sky.Set("up", up * halfHeight);
        sky.Set("skyTop", look.SkyTop);
        sky.Set("skyMiddle", look.SkyMiddle);
        sky.Set("skyLow", look.SkyLow);
        sky.Set("fog", look.Fog);
        sky.Set("time", frame.Time);
        sky.Set("clouds", look.Clouds);
        sky.Set("stars", look.Stars);
        sky.Set("moonSize", look.MoonSize * MathF.PI / 180);
        sky.Set("moonColour", look.MoonColour);
        sky.Set("toMoon", look.ToMoon);
        fullPicture.Draw();
    }
}
