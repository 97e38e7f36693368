using System.Numerics;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>A model on the graphics card, with the colours of its parts.</summary>
internal sealed class GpuModel : IDisposable
{
    public const int MostBones = 48;
    public const int MostParts = 16;

    /// <summary>Pixels of a metre of the model from which on it needs all its triangles.</summary>
    private const float Near = 170;

    /// <summary>Nobody sees it when corners that are so many pixels apart become one.</summary>
    private const float MergedPixels = 7;

    private const float MergedFacePixels = 2;

    /// <summary>Metres: corners within a box of such an edge become one.</summary>
    private static readonly float[] Boxes = [0.04f, 0.057f, 0.08f, 0.113f, 0.16f, 0.226f, 0.32f];

    private readonly ModelData model;
    private readonly ushort[] faceTriangles;
    private readonly GpuSurface?[] bodies = new GpuSurface?[Boxes.Length + 2];
    private readonly GpuSurface?[] faces = new GpuSurface?[Boxes.Length + 1];

    public GpuModel(ModelData model)
    {
        if (model.Bones.Length > MostBones || model.Materials.Length > MostParts || model.Decals.Length > MostParts)
            throw new InvalidDataException($"model {model.Name} has more than {MostBones} bones or {MostParts} parts");
        this.model = model;
        faceTriangles = BlushFirst(model);
        BodyPaints = [.. model.Materials.SelectMany(x => new Vector4[]
        {
            new(x.Base, x.Gloss), new(x.Light, x.Glows ? 1 : 0), new(x.Dark, 0), new(x.End, 0),
        })];
        FacePaints = [.. model.Decals.SelectMany(x => new[]
        {
            new Vector4(x.Color1, (float)x.Kind), new Vector4(x.Color2, x.Mirrored ? 1 : 0), new Vector4(x.Color3, x.Lash), x.Shape,
        })];
    }

    public bool HasFace => model.Decals.Length > 0;

    /// <summary>Four entries a part: base and gloss, light and whether it glows, dark, end.</summary>
    public Vector4[] BodyPaints { get; }

    /// <summary>Four entries a decal: three colours with kind, side and lash, and its shape.</summary>
    public Vector4[] FacePaints { get; }

    /// <param name="pixels">How large a metre of the model is in the picture.</param>
    public GpuSurface Body(float pixels)
    {
        int boxes = BoxesFor(MergedPixels / pixels);
        return pixels >= Near || model.Body.FarTriangles.Length == 0
            ? bodies[0] ??= new GpuSurface(model.Body, model.Body.Triangles)
            : bodies[boxes + 1] ??= Send(model.Body, model.Body.FarTriangles, boxes);
    }

    public GpuSurface Face(float pixels)
    {
        int boxes = BoxesFor(pixels < Near ? MathF.Max(MergedFacePixels / pixels, Boxes[0]) : 0);
        return faces[boxes] ??= Send(model.Face, faceTriangles, boxes);
    }

    public void Dispose()
    {
        foreach (var surface in bodies.Concat(faces))
            surface?.Dispose();
    }

    /// <summary>How many boxes are small enough; the last of them will do.</summary>
    private static int BoxesFor(float most)
    {
        int count = 0;
        while (count < Boxes.Length && Boxes[count] <= most)
            count++;
        return count;
    }

    private static GpuSurface Send(MeshData mesh, ushort[] triangles, int boxes)
    {
        if (boxes == 0)
            return new GpuSurface(mesh, triangles);
        var merged = TinyMesh.Merge(mesh, triangles, Boxes[boxes - 1]);
        return new GpuSurface(merged, merged.Triangles);
    }

    /// <summary>Blush lies under everything else.</summary>
    private static ushort[] BlushFirst(ModelData model)
    {
        var triangles = model.Face.Triangles.Chunk(3).ToLookup(x => model.Decals[model.Face.Parts[x[0]]].Kind == DecalKind.Blush);
        return [.. triangles[true].Concat(triangles[false]).SelectMany(x => x)];
    }
}
