using System.Numerics;
using System.Runtime.InteropServices;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>A model's body and face on the graphics card, with the colours of its parts.</summary>
internal sealed class GpuModel : IDisposable
{
    public const int MostBones = 48;
    public const int MostParts = 16;

    /// <summary>Metres of a model that share a corner in its tiniest picture.</summary>
    private const float TinyBox = 0.085f;

    private const float TinyFaceBox = 0.05f;

    private static readonly VertexArray.Attribute[] Layout =
    [
        new(3, Gl.Float, false, 0), new(4, Gl.Short, true, 12), new(3, Gl.Float, false, 20), new(4, Gl.UnsignedByte, false, 32),
        new(4, Gl.UnsignedByte, true, 36), new(2, Gl.UnsignedByte, false, 40),
    ];

    public GpuModel(ModelData model)
    {
        if (model.Bones.Length > MostBones || model.Materials.Length > MostParts || model.Decals.Length > MostParts)
            throw new InvalidDataException($"model {model.Name} has more than {MostBones} bones or {MostParts} parts");
        Body = Load(model.Body, model.Body.Triangles);
        FarBody = model.Body.FarTriangles.Length == 0 ? Body : Load(model.Body, model.Body.FarTriangles);
        TinyBody = Load(model.Body, TinyMesh.Merge(model.Body, model.Body.FarTriangles.Length == 0 ? model.Body.Triangles : model.Body.FarTriangles, TinyBox));
        if (model.Decals.Length > 0)
        {
            ushort[] face = BlushFirst(model);
            (Face, TinyFace) = (Load(model.Face, face), Load(model.Face, TinyMesh.Merge(model.Face, face, TinyFaceBox)));
        }

        BodyPaints = [.. model.Materials.SelectMany(x => new Vector4[]
        {
            new(x.Base, x.Gloss), new(x.Light, x.Glows ? 1 : 0), new(x.Dark, 0), new(x.End, 0),
        })];
        FacePaints = [.. model.Decals.SelectMany(x => new[]
        {
            new Vector4(x.Color1, (float)x.Kind), new Vector4(x.Color2, x.Mirrored ? 1 : 0), new Vector4(x.Color3, x.Lash), x.Shape,
        })];
    }

    public VertexArray Body { get; }

    /// <summary>The body with fewer triangles, for small pictures of it.</summary>
    public VertexArray FarBody { get; }

    /// <summary>Hardly more than its shape.</summary>
    public VertexArray TinyBody { get; }

    public VertexArray? Face { get; }

    public VertexArray? TinyFace { get; }

    /// <summary>Four entries a part: base and gloss, light and whether it glows, dark, end.</summary>
    public Vector4[] BodyPaints { get; }

    /// <summary>Four entries a decal: three colours with kind, side and lash, and its shape.</summary>
    public Vector4[] FacePaints { get; }

    public void Dispose()
    {
        Body.Dispose();
        if (FarBody != Body)
            FarBody.Dispose();
        TinyBody.Dispose();
        Face?.Dispose();
        TinyFace?.Dispose();
    }

    /// <summary>Blush lies under everything else.</summary>
    private static ushort[] BlushFirst(ModelData model)
    {
        var triangles = model.Face.Triangles.Chunk(3).ToLookup(x => model.Decals[model.Face.Parts[x[0]]].Kind == DecalKind.Blush);
        return [.. triangles[true].Concat(triangles[false]).SelectMany(x => x)];
    }

    private static VertexArray Load(MeshData mesh, ushort[] triangles)
    {
        // Only corners that are used: the card works on all it gets.
        int[] numbers = new int[mesh.Positions.Length];
        int count = 0;
        ushort[] corners = new ushort[triangles.Length];
        for (int i = 0; i < triangles.Length; i++)
        {
            ref int number = ref numbers[triangles[i]];
            if (number == 0)
                number = ++count;
            corners[i] = (ushort)(number - 1);
        }

        var vertices = new Vertex[count];
        for (int i = 0; i < numbers.Length; i++)
        {
            if (numbers[i] == 0)
                continue;
            var weights = mesh.BoneWeights[i];
            byte second = Share(weights.Y), third = Share(weights.Z), fourth = Share(weights.W);
            vertices[numbers[i] - 1] = new Vertex
            {
                Position = mesh.Positions[i],
                NormalX = (short)(mesh.Normals[i].X * short.MaxValue),
                NormalY = (short)(mesh.Normals[i].Y * short.MaxValue),
                NormalZ = (short)(mesh.Normals[i].Z * short.MaxValue),
                Shade = (short)(mesh.Shade[i] * short.MaxValue),
                Paint = mesh.Paint[i],
                Bones = MemoryMarshal.Read<uint>(mesh.BoneIds.AsSpan(i * 4)),

                // They must add up exactly, or the surface shivers.
                Weights = (uint)(byte.MaxValue - second - third - fourth | second << 8 | third << 16 | fourth << 24),
                Part = mesh.Parts[i],
            };
        }

        return VertexArray.Load<Vertex>(vertices, corners, Layout);
    }

    private static byte Share(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * byte.MaxValue);

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private struct Vertex
    {
        public Vector3 Position;
        public short NormalX;
        public short NormalY;
        public short NormalZ;
        public short Shade;
        public Vector3 Paint;
        public uint Bones;
        public uint Weights;
        public uint Part;
    }
}
