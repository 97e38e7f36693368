using System.Numerics;
using Raylib_cs;
using SceneEngine;
using SceneEngine.Models;
using Material = SceneEngine.Material;

namespace Desktop.Drawing;

/// <summary>Draws models in their poses: outline, body, face.</summary>
internal sealed class ModelPainter : IDisposable
{
    private const float OutlineBehind = 0.0006f;

    /// <summary>As many as a fold is deep that gets no line: it would break into dots.</summary>
    private const float SmoothPixels = 4;

    /// <summary>In metres of the model: the line is thinner round a small figure.</summary>
    private const float ThickestOutline = 0.011f;

    private const float FaceBefore = 0.002f;

    /// <summary>Where a metre of a model takes up fewer pixels than this, its light is worked out at the corners alone.</summary>
    private const float Small = 34;

    /// <summary>As large as a model is in the map of shadows.</summary>
    private const float InShadow = 40;

    private readonly GpuStore<ModelData, GpuModel> models = new(static x => new GpuModel(x), static _ => 0);
    private readonly GpuProgram[] bodies = [.. Both(ModelShaders.Body)];
    private readonly GpuProgram[] outlines = [.. Both(ModelShaders.Outline)];
    private readonly GpuProgram[] faces = [.. Both(ModelShaders.Face)];
    private readonly GpuProgram smallBody = new(ModelShaders.SmallVertex(isOutline: false), ModelShaders.SmallBody);
    private readonly GpuProgram smallOutline = new(ModelShaders.SmallVertex(isOutline: true), ModelShaders.SmallBody);
    private readonly GpuProgram shadow = new(ModelShaders.Vertex, ModelShaders.Nothing);
    private readonly GpuProgram flat = new(ModelShaders.Vertex, ModelShaders.Flat);
    private readonly Vector4[] skin = new Vector4[GpuModel.MostBones * 3];

    /// <summary>How thick the line is round a large figure, in pixels.</summary>
    public float OutlineWidth { get; set; } = 2;

    /// <summary>0 leaves the colours, 1 takes them.</summary>
    public float Grey { get; set; }

    public void Draw(ModelRenderer shown, CameraView view, StageLight light)
    {
        if (shown.Model is not { } model || shown.SharedMaterial is not { } material || material.Shader == Shaders.ClearFake)
            return;
        var sent = models[model];
        float pixels = PixelsOf(shown, view);
        var surface = sent.Body(pixels);
        FillSkin(shown);
        var look = new Look(material);
        int changes = look.Changes ? 1 : 0;
        bool isSmall = pixels < Small && !look.Changes;
        if (look.Tint.W < 1)
        {
            Rlgl.EnableColorBlend();
            Gl.Blend(Gl.SourceAlpha, Gl.OneMinusSourceAlpha);
        }

        var outline = Use(isSmall ? smallOutline : outlines[changes], shown, sent.BodyPaints, view, light, look);
        outline.Set("outline", new Vector2(Math.Clamp(pixels * ThickestOutline, 1, OutlineWidth) * 2) / view.Size);
        outline.Set("nearer", -Math.Max(OutlineBehind, SmoothPixels * 2 * view.Reach.Y / view.Size.Y));
        Rlgl.SetCullFace(0);
        surface.Draw(shown);
        Rlgl.SetCullFace(1);
        var body = Use(isSmall ? smallBody : bodies[changes], shown, sent.BodyPaints, view, light, look);
        body.Set("toSun", light.ToSun);
        body.Set("sky", light.Sky);
        body.Set("right", view.Right);
        surface.Draw(shown);
        if (sent.HasFace)
            DrawFace(shown, sent, sent.Face(pixels), view, light, look);
        Rlgl.DisableColorBlend();
    }

    /// <summary>Only its depth, as the light sees it.</summary>
    public void DrawShadow(ModelRenderer shown, in Matrix4x4 toClip) => DrawShape(shown, toClip, shadow, InShadow);

    /// <summary>Only its shape, in one colour.</summary>
    public void DrawFlat(ModelRenderer shown, CameraView view, Vector4 color)
    {
        flat.Use();
        flat.Set("color", color);
        DrawShape(shown, view.ToClip, flat, PixelsOf(shown, view));
    }

    public void EndFrame() => models.EndFrame();

    public void Dispose()
    {
        models.Dispose();
        shadow.Dispose();
        flat.Dispose();
        smallBody.Dispose();
        smallOutline.Dispose();
        foreach (var program in bodies.Concat(outlines).Concat(faces))
            program.Dispose();
    }

    /// <summary>One program for plain looks, and a slower one for ice and burning.</summary>
    private static IEnumerable<GpuProgram> Both(Func<bool, string> text) =>
        new[] { false, true }.Select(x => new GpuProgram(ModelShaders.Vertex, text(x)));

    /// <summary>How large a metre of the model is in the picture.</summary>
    private static float PixelsOf(ModelRenderer shown, CameraView view) => view.PixelsAt(shown.Node.Position) * shown.Node.WorldScale.X;

    private void DrawShape(ModelRenderer shown, in Matrix4x4 toClip, GpuProgram program, float pixels)
    {
        if (shown.Model is not { } model || shown.SharedMaterial is not { } material || material.Shader == Shaders.ClearFake)
            return;
        FillSkin(shown);
        program.Use();
        program.Set("skin", skin.AsSpan(0, model.Bones.Length * 3));
        program.Set("toClip", toClip);
        models[model].Body(pixels).Draw(shown);
    }

    private GpuProgram Use(GpuProgram program, ModelRenderer shown, Vector4[] paints, CameraView view, StageLight light, in Look look)
    {
        program.Use();
        program.Set("skin", skin.AsSpan(0, shown.Model!.Bones.Length * 3));
        program.Set("paints", paints.AsSpan());
        program.Set("toClip", view.ToClip);
        program.Set("modelHeight", shown.Model.Max.Y);
        program.Set("eye", view.Eye);
        program.Set("fog", light.Fog);
        program.Set("fogRange", light.FogRange);
        program.Set("glow", shown.Pose!.Face.Glow + look.Gloss);
        program.Set("tint", look.Tint * new Vector4(light.Tint, 1));
        program.Set("added", look.Added);
        program.Set("grey", Grey);
        if (look.Changes)
        {
            program.Set("ice", look.Ice);
            program.Set("burnt", look.Burnt);
            program.Set("ember", new Vector3(1, 0.78f, 0.23f));
        }

        return program;
    }

    private void DrawFace(ModelRenderer shown, GpuModel sent, GpuSurface surface, CameraView view, StageLight light, in Look look)
    {
        var face = shown.Pose!.Face;
        var program = Use(faces[look.Changes ? 1 : 0], shown, sent.FacePaints, view, light, look);
        program.Set("nearer", FaceBefore);
        program.Set("lids", face.Lids);
        program.Set("mouth", face.Mouth);
        program.Set("mood", face.Mood);
        Rlgl.DisableDepthMask();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Gl.Blend(Gl.SourceAlpha, Gl.OneMinusSourceAlpha);
        surface.Draw();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Three rows a bone that take the model at rest to the world.</summary>
    private void FillSkin(ModelRenderer shown)
    {
        var toWorld = shown.Node.ToWorld;
        var bones = shown.Pose!.Skin;
        for (int i = 0; i < bones.Length; i++)
        {
            var m = bones[i] * toWorld;
            skin[i * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
            skin[i * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
            skin[i * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }
    }

    /// <summary>What the game changed on the model's material.</summary>
    private readonly struct Look
    {
        public Look(Material material)
        {
            float scale = material.Has("_ColorScale") ? material.GetFloat("_ColorScale") : 1;
            var (color, added) = (material.Color, material.GetColor("_ColorAdd"));
            Tint = new Vector4(new Vector3(color.R, color.G, color.B) * scale, color.A);
            Added = new Vector3(added.R, added.G, added.B);
            (Ice, Burnt, Gloss) = (material.GetFloat("_Ice"), material.GetFloat("_Burn"), material.GetFloat("_Gloss"));
        }

        public Vector4 Tint { get; }

        public Vector3 Added { get; }

        public float Ice { get; }

        public float Burnt { get; }

        public float Gloss { get; }

        public bool Changes => Ice > 0 || Burnt > 0;
    }
}
