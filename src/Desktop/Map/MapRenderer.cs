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

    /// <summary>From here on trees are simple.</summary>
    private const float FarTrees = 220;

    /// <summary>New tiles go to the graphics card in pieces, so that no frame stutters.</summary>
    private const int BytesPerFrame = 700_000;

    /// <summary>Waves and wind hang on metres from an anchor, which stays while the scene's zero point moves.</summary>
    private const double LongestDrift = 20_000;

    private readonly List<GpuTile> tiles = [];
    private readonly GpuProgram sky = new(MapShaders.PictureVertex, MapShaders.Sky);
    private readonly GpuProgram houses = new(MapShaders.Vertex, MapShaders.Houses);
    private readonly GpuProgram trees = new(MapShaders.Vertex, MapShaders.Trees);
    private readonly GpuProgram plain = new(MapShaders.Vertex, MapShaders.Plain);
    private readonly GpuProgram land = new(MapShaders.Vertex, MapShaders.Land);
    private readonly GpuProgram water = new(MapShaders.Vertex, MapShaders.Water);
    private readonly GpuProgram plots = new(MapShaders.PlotVertex, MapShaders.Plot);
    private readonly GpuProgram contact = new(MapShaders.ContactVertex, MapShaders.Contact);
    private readonly GpuProgram lampLight = new(MapShaders.Vertex, MapShaders.LampLight);
    private readonly GpuProgram air = new(MapShaders.Vertex, MapShaders.Air);
    private readonly GpuMesh earth = new(Scenery.Square(3000));
    private readonly GpuMesh fullPicture = new(Scenery.Square(1));
    private readonly GpuMesh rocks = new(Scenery.FloatingRocks());
    private readonly GroundShadow shadow = new();
    private readonly StreetNames names;
    private readonly Comparison<GpuTile> nearestFirst;
    private readonly BlockChoice isSeen;
    private readonly BlockChoice isNear;
    private readonly BlockChoice isFar;
    private readonly BlockChoice hasContact;
    private readonly BlockChoice hasLampLight;
    private readonly Sight sight = new();
    private readonly LowTown lowTown = new();
    private GridPoint anchor;
    private readonly List<GpuTile> visible = [];
    private readonly List<GpuTile> complete = [];
    private MapFrame frame;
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
        isSeen = (block, offset) => sight.Sees(offset + block.Min, offset + block.Max);
        isNear = (block, offset) => Distance(block, offset) < FarTrees && isSeen(block, offset);
        isFar = (block, offset) => Distance(block, offset) >= FarTrees && isSeen(block, offset);
        hasContact = (block, offset) => Distance(block, offset) < MapShaders.ContactReach && isSeen(block, offset);
        hasLampLight = (block, offset) => Distance(block, offset) < MapShaders.LampReach && isSeen(block, offset);
        nearestFirst = (a, b) => Distance(a).CompareTo(Distance(b));
    }

    /// <summary>All built tiles are on the screen's side.</summary>
    public bool IsComplete => tiles.TrueForAll(x => x.IsComplete);

    /// <summary>Takes over new tiles and the frame's camera. It draws into textures of its own, so call it outside of any other drawing.</summary>
    public void Prepare(in MapFrame next, TileMap map)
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
            var offset = tile.Offset(frame.Origin);
            if (sight.Sees(offset, offset + new Vector3(Edge, HighestHouse, Edge)))
                visible.Add(tile);
        }

        visible.Sort(nearestFirst);
        if (lowTown.Update(frame, sight, visible))
            shadow.Invalidate();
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
        var earthColour = palette[(int)Swatch.Earth];
        Gl.Clear(Gl.ColorBits, new SceneEngine.Color(earthColour.X, earthColour.Y, earthColour.Z, 1));
        DrawSky();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Use(houses);
        DrawLayer(houses, MeshLayer.Solid, isSeen);
        Use(trees);
        DrawLayer(trees, MeshLayer.Trees, isNear);
        DrawLayer(trees, MeshLayer.FarTrees, isFar);
        if (frame.Look.HasFloatingRocks)
        {
            trees.Set("offset", Flip(frame.Player) with { Y = 1.5f * MathF.Sin(frame.Time * 0.4f) });
            rocks.Draw();
        }

        // Where the processor draws, it colours houses while the ground is still being prepared.
        Gl.Flush();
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
        Use(land);
        DrawLayer(land, MeshLayer.Land, isSeen);
        Use(plain);
        DrawLayer(plain, MeshLayer.Shore, isSeen);
        Use(water);
        DrawLayer(water, MeshLayer.Water, isSeen);
        Use(plain);
        DrawLayer(plain, MeshLayer.RoadEdge, isSeen);
        DrawLayer(plain, MeshLayer.Road, isSeen);
        DrawLayer(plain, MeshLayer.Marking, isSeen);

        // Changing the blend mode flushes raylib's batch, which takes the shader away.
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Use(plots);
        DrawLayer(plots, MeshLayer.Plot, hasContact);
        Use(contact);
        DrawLayer(contact, MeshLayer.Contact, hasContact);
        if (frame.Look.Lamps > 0)
        {
            Rlgl.SetBlendMode(BlendMode.Additive);
            Use(lampLight);
            DrawLayer(lampLight, MeshLayer.LampLight, hasLampLight);
        }

        Rlgl.SetBlendFactors(Gl.One, Gl.SecondSourceColor, Gl.Add);
        Rlgl.SetBlendMode(BlendMode.Custom);
        Use(air);
        air.Set("shadows", 0, shadow.Picture);
        air.Set("shadowArea", shadow.Area(frame.Origin));
        air.Set("shadowColour", frame.Look.Shadow);
        DrawEarth(air);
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
        foreach (var part in new IDisposable[] { sky, houses, trees, plain, land, water, plots, contact, lampLight, air, earth, fullPicture, rocks, shadow, names })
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
        sight.Turn(eye, view * projection, frame.Look.FogEnd);
    }

    private void TakeTiles(TileMap map)
    {
        Drop(static x => x.Tile.IsDropped);
        for (int i = 0; i < map.Tiles.Count; i++)
        {
            if (map.Tiles[i].TakeMesh() is { } mesh)
                tiles.Add(new(map.Tiles[i], mesh));
        }

        for (int bytes = 0; bytes < BytesPerFrame && tiles.Find(static x => !x.IsComplete) is { } tile;)
        {
            bytes += tile.Upload();
            if (tile.IsComplete)
                Show(tile);
        }
    }

    /// <summary>One that was built anew was seen as it had been until now.</summary>
    private void Show(GpuTile tile)
    {
        if (tiles.Find(x => x.Tile == tile.Tile && x != tile) is { } old)
        {
            lowTown.Replace(old, tile);
            Drop(x => x == old);
        }

        tile.Tile.IsShown = true;
        shadow.Invalidate();
    }

    private void Drop(Predicate<GpuTile> isOver)
    {
        for (int i = tiles.Count - 1; i >= 0; i--)
        {
            if (!isOver(tiles[i]))
                continue;
            lowTown.Forget(tiles[i]);
            tiles[i].Dispose();
            tiles.RemoveAt(i);
        }
    }

    private float Distance(GpuTile tile)
    {
        var offset = tile.Offset(frame.Origin);
        return sight.DistanceTo(offset, offset + new Vector3(Edge));
    }

    /// <summary>To a block's square, which is the same for all layers.</summary>
    private float Distance(in MeshBlock block, Vector3 offset) =>
        sight.DistanceTo(offset + block.Corner, offset + block.Corner + new Vector3(MeshBlock.Edge));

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

    private void DrawLayer(GpuProgram program, MeshLayer layer, BlockChoice isWanted)
    {
        foreach (var tile in visible)
        {
            var offset = tile.Offset(frame.Origin);
            program.Set("offset", offset);
            foreach (var mesh in tile[layer])
                mesh.Draw(offset, isWanted, isFromSouth: forward.Z < 0 && layer >= MeshLayer.Solid);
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
