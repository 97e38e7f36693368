using System.Numerics;
using Raylib_cs;
using SceneEngine;
using Material = SceneEngine.Material;
using Mesh = SceneEngine.Mesh;

namespace Desktop.Drawing;

/// <summary>Draws meshes; copies of one mesh in one material go to the graphics card together.</summary>
internal sealed class MeshPainter : IDisposable
{
    private readonly GpuStore<Mesh, SentMesh> meshes = new(static x => new SentMesh(x), static x => x.Version, static (sent, x) => sent.Send(x));
    private readonly Dictionary<(bool IsGround, bool HasLamps, bool IsCoarse), GpuProgram> lit = [];
    private readonly GpuProgram plain = new(MeshShaders.Vertex, MeshShaders.Plain);
    private readonly GpuProgram shadow = new(MeshShaders.Vertex, ModelShaders.Nothing);
    private readonly Vector4[] places = new Vector4[MeshShaders.MostCopies * 3];
    private readonly TextureStore textures;
    private readonly Texture noise;
    private int copies;
    private Matrix4x4 toWorld;
    private Mesh? waiting;
    private Material? waitingMaterial;

    /// <param name="noise">Soft spots for open ground.</param>
    public MeshPainter(TextureStore textures, Texture noise) => (this.textures, this.noise) = (textures, noise);

    /// <summary>Seconds, for the wind.</summary>
    public float Time { get; set; }

    /// <summary>Rough edges of shadows are enough.</summary>
    public bool IsCoarse { get; set; }

    /// <summary>Lit by the sun; else the picture is shown as it is.</summary>
    public static bool IsLit(Material material) =>
        material.Shader == Shaders.Scenery || material.Shader == Shaders.Leaves || material.Shader == Shaders.Ground || material.Shader == Shaders.VertexColor;

    public void Draw(MeshRenderer shown, CameraView view, StageLight light, Shadows shadows)
    {
        if (shown.Mesh is not { } mesh || mesh.Triangles.IsEmpty)
            return;
        for (int i = 0; i < shown.SharedMaterials.Count; i++)
        {
            var material = shown.SharedMaterials[i];
            if (material.Shader == Shaders.ClearFake)
                continue;
            if (mesh != waiting || material != waitingMaterial || copies == MeshShaders.MostCopies)
            {
                Flush(view, light, shadows);
                (waiting, waitingMaterial) = (mesh, material);
            }

            Add(toWorld = shown.Node.ToWorld);
        }
    }

    /// <summary>Draws what has gathered.</summary>
    public void Flush(CameraView view, StageLight light, Shadows shadows)
    {
        if (waiting == null || waitingMaterial == null || copies == 0)
            return;
        var material = waitingMaterial;
        bool isGround = material.Shader == Shaders.Ground, isThin = material.Shader == Shaders.Leaves;
        var program = IsLit(material) ? GetLit(isGround, light.LampCount > 0) : plain;
        var color = material.Color;
        Use(program, view.ToClip);
        program.Set("tint", new Vector4(color.R, color.G, color.B, color.A));
        program.Set("placement", material.GetPlacement(Material.MainTextureName));
        if (program == plain)
        {
            program.Set("picture", 0, textures[material.MainTexture]);
        }
        else
        {
            shadows.Apply(program, 1);
            program.Set("wind", material.Shader == Shaders.Scenery || isThin ? Time : 0);
            SetLight(program, view, light);
            program.Set("emission", StageLight.Rgb(material.GetColor("_EmissionColor")));
        }

        if (isGround)
        {
            program.Set("noise", 0, textures[noise]);
            program.Set("path", StageLight.Rgb(material.GetColor("_PathColor")));
        }

        if (isThin)
            Rlgl.DisableBackfaceCulling();
        if (copies == 1)
            meshes[waiting].Draw(toWorld, view);
        else
            meshes[waiting].DrawCopies(copies);
        if (isThin)
            Rlgl.EnableBackfaceCulling();
        (waiting, waitingMaterial, copies) = (null, null, 0);
    }

    /// <summary>Only its depth, as the light sees it.</summary>
    public void DrawShadow(MeshRenderer shown, in Matrix4x4 toClip)
    {
        if (shown.Mesh is not { } mesh || mesh.Triangles.IsEmpty)
            return;
        copies = 0;
        Add(shown.Node.ToWorld);
        Use(shadow, toClip);
        meshes[mesh].DrawCopies(1);
        copies = 0;
    }

    public void EndFrame() => meshes.EndFrame();

    public void Dispose()
    {
        meshes.Dispose();
        foreach (var program in lit.Values.Append(plain).Append(shadow))
            program.Dispose();
    }

    private GpuProgram GetLit(bool isGround, bool hasLamps)
    {
        if (!lit.TryGetValue((isGround, hasLamps, IsCoarse), out var program))
            lit[(isGround, hasLamps, IsCoarse)] = program = new GpuProgram(MeshShaders.Vertex, MeshShaders.Lit(isGround, hasLamps, IsCoarse));
        return program;
    }

    private static void SetLight(GpuProgram program, CameraView view, StageLight light)
    {
        program.Set("eye", view.Eye);
        program.Set("fog", light.Fog);
        program.Set("fogGlow", light.FogGlow);
        program.Set("toGlow", light.ToGlow);
        program.Set("fogRange", light.FogRange);
        program.Set("toSun", light.ToSun);
        program.Set("sun", light.Sun);
        program.Set("ambient", light.Ambient);
        program.Set("sky", light.Sky);
        program.Set("grey", light.Grey);
        program.Set("lampCount", light.LampCount);
        program.Set("lamps", light.Lamps.AsSpan());
        program.Set("lampColors", light.LampColors.AsSpan());
    }

    private void Use(GpuProgram program, in Matrix4x4 toClip)
    {
        program.Use();
        program.Set("places", places.AsSpan(0, copies * 3));
        program.Set("toClip", toClip);
    }

    private void Add(in Matrix4x4 m)
    {
        places[copies * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
        places[copies * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
        places[copies * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        copies++;
    }
}
