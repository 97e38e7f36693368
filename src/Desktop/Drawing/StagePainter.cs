using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>Draws what the game's cameras see.</summary>
internal sealed class StagePainter : IDisposable
{
    private readonly Engine engine;
    private readonly ModelPainter models = new();
    private readonly GpuProgram copy = new(ScreenShaders.Vertex, ScreenShaders.Copy);
    private readonly VertexArray cover = VertexArray.Load<Vector2>([new(-1, -1), new(3, -1), new(-1, 3)], [0, 1, 2], new VertexArray.Attribute(2, Gl.Float, false, 0));
    private GpuTarget? screen;

    public StagePainter(Engine engine) => this.engine = engine;

    public void Draw()
    {
        var stage = engine.Stage;
        var light = new StageLight(stage);
        var (width, height) = (engine.Screen.Width, engine.Screen.Height);
        if (screen == null || screen.Width != width || screen.Height != height)
        {
            screen?.Dispose();
            screen = new GpuTarget(width, height, samples: 4);
        }

        screen.Begin();
        Gl.Clear(Gl.ColorBits | Gl.DepthBits, engine.Stage.FogColor);
        foreach (var camera in stage.Cameras)
            DrawCamera(camera, new CameraView(camera, new Vector2(width, height)), light);
        screen.End();
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.DisableDepthTest();
        Rlgl.DisableColorBlend();
        copy.Use();
        copy.Set("picture", 0, screen.Picture);
        cover.Draw();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        models.EndFrame();
        Gl.RestoreForRaylib(width, height);
    }

    public void Dispose()
    {
        models.Dispose();
        copy.Dispose();
        cover.Dispose();
        screen?.Dispose();
    }

    private void DrawCamera(Camera camera, CameraView view, StageLight light)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        foreach (var renderer in engine.Stage.Renderers)
        {
            if ((camera.Mask & Layers.Mask(renderer.Owner.Layer)) == 0 || !view.Sees(renderer.Bounds))
                continue;
            if (renderer is ModelRenderer model)
                models.Draw(model, view, light);
        }
    }
}
