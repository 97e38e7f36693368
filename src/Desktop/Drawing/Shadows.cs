using System.Numerics;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// The shadows of a frame. Scenery stands still, so its large map is drawn only when something changed; the small one for all that moves is
/// drawn each frame, tight around it.
/// </summary>
internal sealed class Shadows : IDisposable
{
    /// <summary>The scenery's map follows the eye in steps of so many units.</summary>
    private const float Step = 8;

    /// <summary>Takes every place out of the map, where there is no shadow.</summary>
    private static readonly Matrix4x4 Beside = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(9, 9, 9);

    private readonly ShadowMap moving;
    private readonly ShadowMap standing;
    private int standingVersion;
    private bool isOn;

    /// <param name="size">Of the map for what moves, in pixels; the other one is twice as large.</param>
    public Shadows(int size)
    {
        Size = size;
        moving = new ShadowMap(size);
        standing = new ShadowMap(size * 2);
    }

    public int Size { get; }

    public float Strength { get; private set; }

    /// <summary>What moves throws shadows too.</summary>
    public bool HasMoving { get; set; } = true;

    public void Draw(Stage stage, CameraView view, StageLight light, ModelPainter models, MeshPainter meshes)
    {
        Strength = light.ShadowStrength;
        isOn = Strength > 0;
        if (!isOn)
            return;
        Bounds? movers = null, standers = null;
        var version = default(HashCode);
        version.Add(light.ToSun);

        // Far scenery throws its shadows where nobody sees them.
        var middle = new Vector3(MathF.Round(view.Eye.X / Step), 0, MathF.Round(view.Eye.Z / Step)) * Step;
        var near = new Bounds(middle, middle).Grow(stage.ShadowDistance * 0.3f);
        version.Add(near);
        foreach (var renderer in stage.Renderers)
        {
            if (!renderer.CastsShadows)
                continue;
            var bounds = renderer.Bounds;
            if (renderer is ModelRenderer && Vector3.Distance(bounds.Center, view.Eye) < stage.ShadowDistance && view.Sees(bounds))
            {
                movers = movers?.Union(bounds) ?? bounds;
            }
            else if (Stands(renderer) is { } mesh)
            {
                standers = standers?.Union(bounds) ?? bounds;
                version.Add(mesh.Version);
                version.Add(bounds);
            }
        }

        moving.Begin(movers ?? default, light.ToSun);
        if (movers is { } box)
        {
            foreach (var renderer in stage.Renderers)
            {
                if (renderer is ModelRenderer { CastsShadows: true } model && Vector3.Distance(model.Bounds.Center, view.Eye) < stage.ShadowDistance && view.Sees(model.Bounds))
                    models.DrawShadow(model, moving.ToMap);
            }
        }

        moving.End();
        int wanted = version.ToHashCode();
        if (wanted == standingVersion)
            return;
        standingVersion = wanted;
        standing.Begin(standers == null ? default : new Bounds(Vector3.Max(standers.Value.Min, near.Min), Vector3.Min(standers.Value.Max, near.Max)), light.ToSun);
        foreach (var renderer in stage.Renderers)
        {
            if (renderer.CastsShadows && Stands(renderer) != null)
                meshes.DrawShadow((MeshRenderer)renderer, standing.ToMap);
        }

        standing.End();
    }

    /// <summary>Tells a shader of both maps.</summary>
    public void Apply(GpuProgram program, int slot)
    {
        ApplyMoving(program, slot);
        program.Set("toStandingShadow", standing.ToMap);
        program.Set("standingShadow", slot + 1, standing.Depth);
        program.Set("shadowStrength", isOn ? Strength : 0);
    }

    /// <summary>Tells a shader of the map for what moves.</summary>
    public void ApplyMoving(GpuProgram program, int slot)
    {
        program.Set("toMovingShadow", isOn && HasMoving ? moving.ToMap : Beside);
        program.Set("movingShadow", slot, moving.Depth);
    }

    public void Dispose()
    {
        moving.Dispose();
        standing.Dispose();
    }

    private static Mesh? Stands(Renderer renderer) =>
        renderer is MeshRenderer { Mesh: { } mesh, SharedMaterial: { } material } && (material.Shader == Shaders.Scenery || material.Shader == Shaders.Leaves)
            ? mesh
            : null;
}
