using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SceneEngine;
using Color = SceneEngine.Color;

namespace Desktop.Drawing;

/// <summary>Gathers four-cornered pieces of pictures and draws them together, in their order.</summary>
internal sealed class QuadBatch : IDisposable
{
    private const int Most = 4096;

    private readonly GpuProgram program = new(QuadShaders.Vertex, QuadShaders.Fragment);
    private readonly Vertex[] vertices = new Vertex[Most * 4];
    private readonly VertexArray array;
    private Matrix4x4 toClip;
    private uint picture;
    private int count;

    public QuadBatch()
    {
        ushort[] corners = new ushort[Most * 6];
        for (int i = 0; i < Most; i++)
        {
            int first = i * 4;
            ReadOnlySpan<ushort> quad = [(ushort)first, (ushort)(first + 1), (ushort)(first + 2), (ushort)first, (ushort)(first + 2), (ushort)(first + 3)];
            quad.CopyTo(corners.AsSpan(i * 6));
        }

        array = VertexArray.Load<Vertex>(
            vertices, corners, new(3, Gl.Float, false, 0), new(2, Gl.Float, false, 12), new(4, Gl.UnsignedByte, true, 20), new(4, Gl.UnsignedByte, true, 24));
    }

    /// <inheritdoc cref="GreyTone"/>
    public float Grey { get; set; }

    /// <param name="toClip">From the world to the picture.</param>
    public void Begin(in Matrix4x4 toClip) => this.toClip = toClip;

    /// <summary>The corners go round from the lower left one of the picture.</summary>
    /// <param name="glow">0 covers what is behind, 1 only adds light.</param>
    public void Add(uint texture, in Rect part, Vector3 lowerLeft, Vector3 lowerRight, Vector3 upperRight, Vector3 upperLeft, Color color, float glow = 0) =>
        Add(texture, part, lowerLeft, lowerRight, upperRight, upperLeft, color, color, glow);

    /// <param name="left">The colour of the two left corners.</param>
    /// <param name="right">The colour of the two right corners.</param>
    public void Add(
        uint texture, in Rect part, Vector3 lowerLeft, Vector3 lowerRight, Vector3 upperRight, Vector3 upperLeft, Color left, Color right, float glow)
    {
        if (left.A < 0.004f && right.A < 0.004f)
            return;
        if (texture != picture || count == Most)
        {
            Flush();
            picture = texture;
        }

        int i = count++ * 4;
        uint adds = (uint)(Math.Clamp(glow, 0, 1) * 255), from = GreyTone.Apply(left, Grey).ToRgba8(), to = GreyTone.Apply(right, Grey).ToRgba8();
        vertices[i] = new Vertex(lowerLeft, part.Min, from, adds);
        vertices[i + 1] = new Vertex(lowerRight, new Vector2(part.Max.X, part.Y), to, adds);
        vertices[i + 2] = new Vertex(upperRight, part.Max, to, adds);
        vertices[i + 3] = new Vertex(upperLeft, new Vector2(part.X, part.Max.Y), from, adds);
    }

    /// <summary>Draws what has gathered; the depth test is the caller's.</summary>
    public void Flush()
    {
        if (count == 0)
            return;
        Rlgl.EnableColorBlend();
        Gl.Blend(Gl.One, Gl.OneMinusSourceAlpha);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        program.Use();
        program.Set("toClip", toClip);
        program.Set("picture", 0, picture);
        array.Fill<Vertex>(vertices.AsSpan(0, count * 4));
        array.Draw(0, count * 6);
        count = 0;
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableColorBlend();
    }

    public void Dispose()
    {
        program.Dispose();
        array.Dispose();
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Vertex(Vector3 Position, Vector2 At, uint Color, uint Glow);
}
