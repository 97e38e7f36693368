using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using OrvikClient.Map;
using Raylib_cs;
using SceneEngine;
using Material = SceneEngine.Material;

namespace Desktop.Drawing;

/// <summary>
/// Draws what the game's cameras see. For each camera: scenery, sky, models, soft shade on the ground, then all that shines through, the
/// furthest first. What shines through and has an order below 0 comes before the models, whatever is in front of it. The interface lies over the
/// world, and over it what cameras see of its layer. A town's ground needs the depth of all that stands on it and comes after the models.
/// </summary>
internal sealed class StagePainter : IPainter, IDisposable
{
    private static readonly int InterfaceMask = Layers.Mask(Layers.UI);
    private static readonly int ArenaMask = Layers.Mask(Layers.Arena);

    private readonly Engine engine;
    private readonly TextureStore textures = new();
    private readonly Texture noise = NoisePicture.Make();
    private readonly ModelPainter models = new();
    private readonly MeshPainter meshes;
    private readonly EffectPainter effects;
    private readonly ScreenPainter screens = new();
    private readonly OutlinePainter outlines = new();
    private readonly KeptScenery kept = new();
    private readonly Action<CameraView> drawStanding;
    private readonly InterfacePainter ui;
    private readonly TownPainter town;
    private readonly StageLight light = new();

    /// <summary>Without the lamps that come and go with effects.</summary>
    private readonly StageLight standingLight = new();
    private readonly ConditionalWeakTable<Camera, CameraView> views = [];
    private readonly List<Renderer> seen = [];
    private readonly List<(int Order, float Distance, Renderer Renderer)> clear = [];
    private readonly IReadOnlyList<Quality> levels;
    private Quality quality;
    private Shadows? shadows;
    private GpuTarget? world;
    private int worldSamples;
    private GpuTarget? scratch;
    private GpuTarget? window;

    public StagePainter(Engine engine)
    {
        this.engine = engine;
        meshes = new MeshPainter(textures, noise);
        effects = new EffectPainter(textures, engine.Resources);
        ui = new InterfacePainter(engine.Interface, textures);
        town = new TownPainter(engine);
        drawStanding = DrawStanding;
        levels = Quality.LevelsOf(engine.Screen.Device);
        quality = levels[0];
        engine.Stage.Painter = this;
    }

    public Pace Pace { get; } = new();

    private GpuTarget Window => window?.Width == engine.Screen.Width && window.Height == engine.Screen.Height ? window : window = GpuTarget.Of(engine.Screen);

    /// <summary>Draws a frame onto the window.</summary>
    public void Draw()
    {
        var stage = engine.Stage;
        Prepare();
        foreach (var renderer in stage.Renderers)
            renderer.IsOnScreen = false;
        if (stage.MainCamera is { } main && shadows!.Size > 1 && !engine.Interface.HidesWorld)
            shadows.Draw(stage, views.GetOrCreateValue(main).Follow(main, main.PixelSize), light, models, meshes);
        for (int i = 0; i < stage.Cameras.Count; i++)
        {
            var camera = stage.Cameras[i];
            if (camera.Target != null)
                Draw(camera, textures.Of(camera.Target));
        }

        EndDrawing();
        ui.Update(engine.Screen.Width, engine.Screen.Height);
        if (engine.Interface.HidesWorld)
            town.PrepareUnseen();
        else
            DrawWorld();
        ShowWorldAndInterface();
        for (int i = 0; i < stage.Cameras.Count; i++)
        {
            var camera = stage.Cameras[i];
            if (camera.Target == null && SeesInterface(camera))
                Draw(camera, Window);
        }

        EndDrawing();
        textures.EndFrame();
        models.EndFrame();
        meshes.EndFrame();
    }

    private void ShowWorldAndInterface()
    {
        if (engine.Interface.HidesWorld)
            screens.Overlay(ui.Picture!.Value);
        else
            screens.Draw(world!.Picture, ui.Picture, engine.Screen.Size);
    }

    /// <summary>What the game's cameras see of the world, in a size of its own. While none looks at it, it stays as it was seen last.</summary>
    private void DrawWorld()
    {
        if (world != null && !IsWorldSeen())
            return;
        PrepareWorld();
        town.Prepare();
        var main = engine.Stage.MainCamera;
        if (main != null && SeesWorld(main))
            PrepareOutlines(main, world!);
        world!.Begin();
        Gl.Clear(Gl.ColorBits | Gl.DepthBits, SceneEngine.Color.Black);
        world.End();
        for (int i = 0; i < engine.Stage.Cameras.Count; i++)
        {
            var camera = engine.Stage.Cameras[i];
            if (SeesWorld(camera))
                Draw(camera, world, hasOutlines: camera == main);
        }

        EndDrawing();
    }

    private bool IsWorldSeen()
    {
        for (int i = 0; i < engine.Stage.Cameras.Count; i++)
        {
            if (SeesWorld(engine.Stage.Cameras[i]))
                return true;
        }

        return false;
    }

    /// <summary>Follows the size of the window and the wanted quality.</summary>
    private void PrepareWorld()
    {
        var (width, height) = quality.SizeFor(engine.Screen, Pace.Scale);
        if (world != null && world.Width == width && world.Height == height && worldSamples == quality.Samples)
            return;
        world?.Dispose();
        (world, worldSamples) = (new GpuTarget(width, height, samples: quality.Samples), quality.Samples);
    }

    public void Render(Camera camera, RenderTarget target)
    {
        Prepare();
        var own = camera.Target;
        camera.Target = target;
        PrepareOutlines(camera, textures.Of(target));
        Draw(camera, textures.Of(target), hasOutlines: true);
        camera.Target = own;
        EndDrawing();
    }

    public void AddInterface(RenderTarget target)
    {
        if (ui.Picture is not { } picture)
            return;
        textures.Of(target).Begin();
        screens.Overlay(picture);
        textures.Of(target).End();
        EndDrawing();
    }

    public void CopyScreen(RenderTarget target)
    {
        if (world == null && !engine.Interface.HidesWorld)
            return;
        textures.Of(target).Begin();
        ShowWorldAndInterface();
        textures.Of(target).End();
        EndDrawing();
    }

    public void Copy(Texture from, RenderTarget to, Material? material = null, int pass = 0)
    {
        var target = textures.Of(to);
        target.Begin();
        screens.Draw(textures[from], new Vector2(from.Width, from.Height), material, pass);
        target.End();
        EndDrawing();
    }

    public byte[] Read(RenderTarget target) => textures.Of(target).Read();

    public void Dispose()
    {
        engine.Stage.Painter = null;
        foreach (var part in new IDisposable?[] { ui, town, kept, outlines, textures, models, meshes, effects, screens, shadows, world, scratch })
            part?.Dispose();
    }

    /// <summary>The map's town has shadows of its own: there nothing needs the memory and the time for these.</summary>
    private static bool CatchesShadows(Stage stage)
    {
        foreach (var renderer in stage.Renderers)
        {
            if (renderer is MeshRenderer { SharedMaterial: { } material } && MeshPainter.IsLit(material))
                return true;
        }

        return false;
    }

    private static bool SeesWorld(Camera camera) => camera.Target == null && !SeesInterface(camera);

    /// <summary>Such a camera adds what flies over the windows.</summary>
    private static bool SeesInterface(Camera camera) => (camera.Mask & InterfaceMask) != 0;

    private static CameraClear ClearOf(Camera camera) => SeesInterface(camera) ? CameraClear.Depth : camera.Clear;

    private void Prepare()
    {
        quality = levels[Math.Clamp(engine.Screen.QualityLevel, 0, levels.Count - 1)];
        int shadowSize = CatchesShadows(engine.Stage) ? Math.Max(quality.ShadowSize, 1) : 1;
        if (shadows?.Size != shadowSize)
        {
            shadows?.Dispose();
            shadows = new Shadows(shadowSize);
        }

        light.Follow(engine.Stage);
        light.Grey = engine.Stage.Grey;
        standingLight.Follow(engine.Stage, ArenaMask);
        (meshes.Time, meshes.IsCoarse) = (engine.Frame.Time, quality.IsCoarse);
    }

    private CameraView ViewOf(Camera camera, GpuTarget target) => views.GetOrCreateValue(camera).Follow(camera, new Vector2(target.Width, target.Height));

    /// <summary>Before anything is drawn into the target: where the processor draws, leaving a picture and coming back costs more than the lines do.</summary>
    private void PrepareOutlines(Camera camera, GpuTarget target) => outlines.Prepare(engine.Stage.Renderers, ViewOf(camera, target), models, screens);

    /// <param name="camera">Whose view it is.</param>
    /// <param name="target">Where it is drawn.</param>
    /// <param name="hasOutlines">They have been prepared for this view.</param>
    private void Draw(Camera camera, GpuTarget target, bool hasOutlines = false)
    {
        camera.NotifyBeforeDraw();
        var view = ViewOf(camera, target);
        bool isInTown = town.IsSeenBy(camera), hasSky = ClearOf(camera) == CameraClear.Sky && !isInTown;
        bool isKept = quality.KeepsScenery && hasSky && camera == engine.Stage.MainCamera && kept.Prepare(view, engine.Stage, standingLight, drawStanding);
        target.Begin();
        Clear(camera);
        FindSeen(view);
        if (isKept)
            kept.Draw(view, engine.Stage.Grey, shadows!, screens);
        if (isInTown)
            town.DrawSolids();
        models.OutlineWidth = MathF.Max(1.4f, target.Height * 0.0015f);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        foreach (var renderer in seen)
        {
            if (renderer is MeshRenderer mesh && !(isKept && KeptScenery.Stands(mesh)))
                meshes.Draw(mesh, view, light, shadows!);
        }

        meshes.Flush(view, light, shadows!);
        if (hasSky && !isKept)
            screens.DrawSky(view, light, engine.Stage.Sky, textures[noise]);
        effects.Begin(view);
        Rlgl.DisableDepthTest();
        int behind = isInTown ? 0 : DrawClear(0, view, isBehind: true);
        Rlgl.EnableDepthTest();
        if (hasOutlines)
            outlines.Draw(view.Size, screens);
        foreach (var renderer in seen)
        {
            if (renderer is not ModelRenderer model)
                continue;
            models.Grey = GreyOf(model);
            models.Draw(model, view, light);
        }

        if (isInTown)
            town.DrawGround();
        foreach (var renderer in seen)
        {
            if (renderer is ModelRenderer { CastsShadows: true } model)
                effects.DrawShade(model);
        }

        DrawClear(behind, view, isBehind: false);
        if (camera == engine.Stage.MainCamera && engine.Stage.DebugLines.Count > 0)
        {
            Rlgl.DisableDepthTest();
            effects.Draw(engine.Stage.DebugLines, view);
            effects.Flush();
        }

        target.End();
        foreach (var effect in camera.Effects)
            Apply(effect, target);
        camera.NotifyAfterDraw();
    }

    /// <summary>Everything that stands still, and the sky behind it.</summary>
    private void DrawStanding(CameraView view)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        shadows!.HasMoving = false;
        foreach (var renderer in engine.Stage.Renderers)
        {
            if (KeptScenery.Stands(renderer) && (view.Mask & Layers.Mask(renderer.Owner.Layer)) != 0)
                meshes.Draw((MeshRenderer)renderer, view, standingLight, shadows);
        }

        meshes.Flush(view, standingLight, shadows);
        shadows.HasMoving = true;
        screens.DrawSky(view, standingLight, engine.Stage.Sky, textures[noise]);
    }

    private static void Clear(Camera camera)
    {
        Rlgl.EnableDepthMask();
        var clear = ClearOf(camera);
        if (clear == CameraClear.Color)
            Gl.Clear(Gl.ColorBits | Gl.DepthBits, camera.Background);
        else if (clear != CameraClear.Nothing)
            Gl.Clear(Gl.DepthBits);
    }

    /// <summary>Sorts what the camera sees into solid things, kept in their order, and those that shine through, the furthest first.</summary>
    private void FindSeen(CameraView view)
    {
        seen.Clear();
        clear.Clear();
        foreach (var renderer in engine.Stage.Renderers)
        {
            if ((view.Mask & Layers.Mask(renderer.Owner.Layer)) == 0 || renderer is TownRenderer)
                continue;
            var bounds = renderer.Bounds;
            if (!view.Sees(bounds))
                continue;
            renderer.IsOnScreen = true;
            bool isSolid = renderer is ModelRenderer || (renderer is MeshRenderer { SharedMaterial: { } material } && MeshPainter.IsLit(material) && material.Color.A >= 1);
            if (isSolid)
                seen.Add(renderer);
            else
                clear.Add((renderer.Order, Vector3.Dot(bounds.Center - view.Eye, view.Forward), renderer));
        }

        CollectionsMarshal.AsSpan(clear).Sort(static (a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : b.Distance.CompareTo(a.Distance));
    }

    /// <summary>Draws from a place in the list on, and tells where it stopped.</summary>
    private int DrawClear(int first, CameraView view, bool isBehind)
    {
        int i = first;
        for (; i < clear.Count && (!isBehind || clear[i].Order < 0); i++)
        {
            if (clear[i].Renderer is not MeshRenderer mesh)
            {
                effects.Grey = GreyOf(clear[i].Renderer);
                effects.Draw(clear[i].Renderer, view);
                continue;
            }

            effects.Flush();
            Rlgl.EnableColorBlend();
            Gl.Blend(Gl.One, Gl.OneMinusSourceAlpha);
            Rlgl.DisableDepthMask();
            Rlgl.DisableBackfaceCulling();
            meshes.Draw(mesh, view, light, shadows!);
            meshes.Flush(view, light, shadows!);
            Rlgl.EnableBackfaceCulling();
            Rlgl.EnableDepthMask();
            Rlgl.DisableColorBlend();
        }

        effects.Flush();
        return i;
    }

    private float GreyOf(Renderer shown) => (Layers.Mask(shown.Owner.Layer) & engine.Stage.ColorLayers) != 0 ? 0 : engine.Stage.Grey;

    private void Apply(Material effect, GpuTarget target)
    {
        if (scratch == null || scratch.Width != target.Width || scratch.Height != target.Height)
        {
            scratch?.Dispose();
            scratch = new GpuTarget(target.Width, target.Height, hasDepth: false);
        }

        var size = new Vector2(target.Width, target.Height);
        scratch.Begin();
        screens.Draw(target.Picture, size, effect);
        scratch.End();
        target.Begin();
        screens.Draw(scratch.Picture, size);
        target.End();
    }

    private void EndDrawing()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Gl.RestoreForRaylib(engine.Screen.Width, engine.Screen.Height);
    }
}
