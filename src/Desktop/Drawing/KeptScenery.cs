using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// A wide picture of everything that stands still. As long as the eye stays where it is and only turns, each frame takes its part of the picture;
/// where the processor draws, that saves most of its work.
/// </summary>
internal sealed class KeptScenery : IDisposable
{
    /// <summary>How much more than the camera the picture sees upwards, and the widest it may see.</summary>
    private const float Wider = 1.7f;
    private const float Widest = 1.4f;

    /// <summary>The same for a camera that never turns: it only must not see past the picture's last pixels.</summary>
    private const float Edge = 1.01f;

    /// <summary>So many frames the scene must have stood still: while it changes, drawing it twice would be slower.</summary>
    private const int Patience = 3;

    private readonly GpuProgram program = new(ScreenShaders.KeptVertex, ScreenShaders.Kept);
    private readonly CameraView wide = new();
    private GpuTarget? picture;
    private int version;
    private int stillFrames;
    private bool isDrawn;

    public static bool Stands(Renderer renderer) =>
        renderer is MeshRenderer { SharedMaterial: { } material } && material.Color.A >= 1
            && (material.Shader == Shaders.Scenery || material.Shader == Shaders.Leaves || material.Shader == Shaders.Ground);

    /// <summary>Whether the picture can be used for a view; it is drawn anew when it must be.</summary>
    public bool Prepare(CameraView view, Stage stage, StageLight light, Action<CameraView> draw)
    {
        int now = VersionOf(view, stage, light);
        if (now != version)
        {
            (version, stillFrames, isDrawn) = (now, 0, false);
            return false;
        }

        if (view.Reach.Y <= 0 || ++stillFrames < Patience)
            return false;
        if (isDrawn && wide.Encloses(view))
            return true;
        float reach = Math.Max(view.Reach.X, view.Reach.Y);
        reach = view.IsFixed ? reach * Edge : Math.Min(reach * Wider, Widest);
        int pixels = Math.Min((int)(view.Size.Y * reach / view.Reach.Y), 4096);
        if (picture?.Width != pixels)
        {
            picture?.Dispose();
            picture = new GpuTarget(pixels, pixels, keepsDepth: true);
        }

        wide.Widen(view, reach, pixels);
        if (!wide.Encloses(view))
            return false;
        picture.Begin();
        Gl.Clear(Gl.ColorBits | Gl.DepthBits);
        draw(wide);
        picture.End();
        return isDrawn = true;
    }

    /// <summary>Fills the empty target with what is seen, its depth included.</summary>
    public void Draw(CameraView view, float grey, Shadows shadows, ScreenPainter screens)
    {
        program.Use();
        program.Set("picture", 0, picture!.Picture);
        program.Set("depth", 1, picture.Depth);
        shadows.ApplyMoving(program, 2);
        program.Set("grey", grey);
        program.Set("eye", view.Eye);
        program.Set("forward", view.Forward);
        program.Set("right", view.Right * view.Reach.X);
        program.Set("up", view.Up * view.Reach.Y);
        program.Set("wideRight", wide.Right / wide.Reach.X);
        program.Set("wideUp", wide.Up / wide.Reach.Y);
        program.Set("wideForward", wide.Forward);
        program.Set("range", new Vector2(view.Near, view.Far));
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        screens.Cover();
    }

    public void Dispose()
    {
        program.Dispose();
        picture?.Dispose();
    }

    /// <summary>Changes with everything that the picture depends on but the way the eye looks.</summary>
    private static int VersionOf(CameraView view, Stage stage, StageLight light)
    {
        var hash = default(HashCode);
        hash.Add(view.Eye);
        hash.Add(view.Mask);
        hash.Add(view.Size);
        hash.Add(light.ToSun);
        hash.Add(light.Sun);
        hash.Add(light.Ambient);
        hash.Add(light.Fog);
        hash.Add(light.FogGlow);
        hash.Add(light.FogRange);
        hash.Add(stage.Sky.Top);
        hash.Add(stage.Sky.Middle);
        hash.Add(stage.Sky.Stars);
        for (int i = 0; i < light.LampCount; i++)
        {
            hash.Add(light.Lamps[i]);
            hash.Add(light.LampColors[i]);
        }

        foreach (var renderer in stage.Renderers)
        {
            if (!Stands(renderer))
                continue;
            hash.Add(RuntimeHelpers.GetHashCode(renderer));
            hash.Add(((MeshRenderer)renderer).Mesh?.Version);
            hash.Add(renderer.SharedMaterial!.Color);
            hash.Add(renderer.Node.ToWorld.Translation);
            hash.Add(renderer.Node.Rotation);
            hash.Add(renderer.Node.WorldScale);
        }

        return hash.ToHashCode();
    }
}
