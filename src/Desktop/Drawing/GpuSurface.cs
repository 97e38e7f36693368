using System.Numerics;
using System.Runtime.InteropServices;
using SceneEngine;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>A model's body or face on the graphics card, with as many triangles as a picture of it needs.</summary>
internal sealed class GpuSurface : IDisposable
{
    private static readonly VertexArray.Attribute[] Layout =
    [
        new(3, Gl.Float, false, 0), new(4, Gl.Short, true, 12), new(3, Gl.Float, false, 20), new(4, Gl.UnsignedByte, false, 32),
        new(4, Gl.UnsignedByte, true, 36), new(2, Gl.UnsignedByte, false, 40),
    ];

    private readonly VertexArray triangles;

    /// <summary>Where each part's corners end; they follow one another.</summary>
    private readonly int[] ends;

    public GpuSurface(MeshData mesh, ushort[] corners)
    {
        // Only vertices that are used: the card works on all it gets.
        int[] numbers = new int[mesh.Positions.Length];
        int count = 0;
        ushort[] used = new ushort[corners.Length];
        ends = new int[mesh.Parts.Length == 0 ? 0 : mesh.Parts.Max() + 1];
        for (int i = 0; i < corners.Length; i++)
        {
            ref int number = ref numbers[corners[i]];
            if (number == 0)
                number = ++count;
            used[i] = (ushort)(number - 1);
            ends[mesh.Parts[corners[i]]] = i + 1;
        }

        var vertices = new Vertex[count];
        for (int i = 0; i < numbers.Length; i++)
        {
            if (numbers[i] > 0)
                vertices[numbers[i] - 1] = new Vertex(mesh, i);
        }

        triangles = VertexArray.Load<Vertex>(vertices, used, Layout);
    }

    public void Draw() => triangles.Draw();

    /// <summary>Without the parts that are hidden.</summary>
    public void Draw(ModelRenderer shown)
    {
        if (shown.HiddenParts.Count == 0)
        {
            Draw();
            return;
        }

        int first = 0;
        for (int i = 0; i < ends.Length; i++)
        {
            if (ends[i] <= first)
                continue;
            if (!shown.HiddenParts.Contains(shown.Model!.Materials[i].Name))
                triangles.Draw(first, ends[i] - first);
            first = ends[i];
        }
    }

    public void Dispose() => triangles.Dispose();

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    private readonly struct Vertex
    {
        public readonly Vector3 Position;
        public readonly short NormalX;
        public readonly short NormalY;
        public readonly short NormalZ;
        public readonly short Shade;
        public readonly Vector3 Paint;
        public readonly uint Bones;
        public readonly uint Weights;
        public readonly uint Part;

        public Vertex(MeshData mesh, int i)
        {
            Position = mesh.Positions[i];
            (NormalX, NormalY, NormalZ, Shade) = (Signed(mesh.Normals[i].X), Signed(mesh.Normals[i].Y), Signed(mesh.Normals[i].Z), Signed(mesh.Shade[i]));
            Paint = mesh.Paint[i];
            Part = mesh.Parts[i];

            // The strongest bone comes first and takes what is left: the weights must add up exactly, or the surface shivers.
            Span<(uint Bone, float Weight)> bones = stackalloc (uint, float)[4];
            for (int k = 0; k < 4; k++)
                bones[k] = (mesh.BoneIds[i * 4 + k], mesh.BoneWeights[i][k]);
            bones.Sort(static (a, b) => b.Weight.CompareTo(a.Weight));
            uint left = byte.MaxValue;
            for (int k = 3; k >= 0; k--)
            {
                uint share = k == 0 ? left : (uint)MathF.Round(Math.Clamp(bones[k].Weight, 0, 1) * byte.MaxValue);
                left -= share;
                Bones |= bones[k].Bone << (k * 8);
                Weights |= share << (k * 8);
            }
        }

        private static short Signed(float value) => (short)(value * short.MaxValue);
    }
}
