using System.Numerics;
using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>How far the sun's light gets, seen from the sun.</summary>
internal sealed class ShadowMap : IDisposable
{
    /// <summary>What stands in the light but outside of the box still throws its shadow into it; so far behind, shadows are caught.</summary>
    private const float Before = 60;
    private const float Behind = 120;

    private readonly int size;
    private readonly uint target;

    public ShadowMap(int size)
    {
        this.size = size;
        target = Rlgl.LoadFramebuffer();
        Depth = Rlgl.LoadTextureDepth(size, size, false);
        Rlgl.FramebufferAttach(target, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Gl.CompareDepth(Depth);
        Begin(new Bounds(-Vector3.One, Vector3.One), Vector3.UnitY);
        End();
    }

    public uint Depth { get; }

    /// <summary>From the world to the map.</summary>
    public Matrix4x4 ToMap { get; private set; }

    /// <summary>Empties the map and turns it to what stands in a box.</summary>
    public void Begin(in Bounds casters, Vector3 toSun)
    {
        var view = Matrix4x4.CreateLookToLeftHanded(casters.Center, -toSun, MathF.Abs(toSun.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY);
        var box = casters.Transform(view);

        // Whole texels: a shadow that moves with its thrower does not shiver.
        float reach = MathF.Ceiling(Math.Max(box.Size.X, box.Size.Y) / 2 * 1.05f * 4) / 4;
        ToMap = view * Matrix4x4.CreateOrthographicOffCenterLeftHanded(-reach, reach, -reach, reach, box.Min.Z - Before, box.Max.Z + Behind) * CameraView.DepthRange;
        Rlgl.EnableFramebuffer(target);
        Rlgl.Viewport(0, 0, size, size);
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        Rlgl.EnableBackfaceCulling();
        Gl.Clear(Gl.DepthBits);
    }

    public void End() => Rlgl.DisableFramebuffer();

    public void Dispose() => Rlgl.UnloadFramebuffer(target);
}
