/*
 * Each helper works in both directions: a record passes its current value and keeps what comes
 * back, which is the decoded value when the stream is reading. Steps and Corners hold the actual
 * formats, a count followed by 16-bit numbers, so their write and read halves must mirror each
 * other. Vectors, Turns, Weights and Faces split their items into one array per component, send
 * these through Steps in a fixed order and join them again on reading. Bounds and bit counts are
 * not stored here, so both directions must use the same ones.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>
/// The compact encodings of a model's arrays: numbers in even steps between two bounds, one component after the other, because
/// neighbours then look alike and pack well.
/// </summary>
internal static class ModelFields
{
    public static Vector3 Vector3(this FieldStream f, Vector3 v) => new(f.Float32(v.X), f.Float32(v.Y), f.Float32(v.Z));

    /// <summary>
    /// A missing array becomes an empty one, and OfType drops null entries.
    /// </summary>
    public static T[] Records<T>(this FieldStream f, T[] v)
        where T : Record, new() => [.. (f.Array(v) ?? []).OfType<T>()];

    /// <summary>Numbers in 2^bits even steps from <paramref name="low"/> to <paramref name="high"/>; what lies outside is drawn in.</summary>
    public static float[] Steps(this FieldStream f, float[] v, float low, float high, int bits)
    {
        // 8 bits give 255 steps. The floor under the width avoids 0 / 0 when both bounds are
        // equal, as for a flat mesh.
        float steps = (1 << bits) - 1, width = Math.Max(high - low, float.Epsilon);
        return f.Custom(
            v,
            (s, x) =>
            {
                s.Write(x.Length);
                // Between -1 and 1 with 8 bits, 0 lands on 127.5, is written as 128 and comes back
                // as about 0.004.
                foreach (float value in x)
                    s.Write((ushort)MathF.Round(Math.Clamp((value - low) / width, 0, 1) * steps));
            },
            s =>
            {
                float[] result = new float[Math.Max(0, s.ReadCount(sizeof(ushort)))];
                // The rented array may be longer than asked for, so only its first result.Length
                // entries are used.
                ushort[] read = ArrayPool<ushort>.Shared.Rent(result.Length);
                s.BaseStream.ReadExactly(MemoryMarshal.AsBytes(read.AsSpan(0, result.Length)));
                for (int i = 0; i < result.Length; i++)
                    result[i] = low + read[i] / steps * width;
                ArrayPool<ushort>.Shared.Return(read);
                return result;
            });
    }

    public static Vector3[] Vectors(this FieldStream f, Vector3[] v, Vector3 low, Vector3 high, int bits)
    {
        float[] x = f.Steps([.. v.Select(p => p.X)], low.X, high.X, bits);
        float[] y = f.Steps([.. v.Select(p => p.Y)], low.Y, high.Y, bits);
        float[] z = f.Steps([.. v.Select(p => p.Z)], low.Z, high.Z, bits);
        // The shortest component array sets the count, so no index runs past an end.
        return f.IsReading ? Make(Math.Min(x.Length, Math.Min(y.Length, z.Length)), i => new Vector3(x[i], y[i], z[i])) : v;
    }

    public static Quaternion[] Turns(this FieldStream f, Quaternion[] v)
    {
        var axes = f.Vectors([.. v.Select(q => new Vector3(q.X, q.Y, q.Z))], -System.Numerics.Vector3.One, System.Numerics.Vector3.One, bits: 16);
        float[] w = f.Steps([.. v.Select(q => q.W)], -1, 1, bits: 16);
        // Rounding each component by itself changes the length slightly; normalizing makes it a
        // unit quaternion again.
        return f.IsReading ? Make(Math.Min(axes.Length, w.Length), i => Quaternion.Normalize(new Quaternion(axes[i], w[i]))) : v;
    }

    /// <summary>Four weights a vertex, the largest first; the first one is what the others leave.</summary>
    public static Vector4[] Weights(this FieldStream f, Vector4[] v)
    {
        // X is not written. Weights 0.6, 0.2, 0.2, 0 store 51, 51, 0, and reading gets 0.6 back as
        // 1 - 0.4, so the sum stays 1 despite rounding.
        var rest = f.Vectors([.. v.Select(w => new Vector3(w.Y, w.Z, w.W))], System.Numerics.Vector3.Zero, System.Numerics.Vector3.One, bits: 8);
        return f.IsReading ? Array.ConvertAll(rest, static r => new Vector4(1 - r.X - r.Y - r.Z, r.X, r.Y, r.Z)) : v;
    }

    public static FaceValues[] Faces(this FieldStream f, FaceValues[] v)
    {
        float[] lids = f.Steps([.. v.Select(x => x.Lids)], 0, 1, bits: 8), mouth = f.Steps([.. v.Select(x => x.Mouth)], 0, 1, bits: 8);
        float[] mood = f.Steps([.. v.Select(x => x.Mood)], -1, 1, bits: 8), glow = f.Steps([.. v.Select(x => x.Glow)], 0, 1, bits: 8);
        return f.IsReading ? [.. lids.Select((x, i) => new FaceValues(x, mouth[i], mood[i], glow[i]))] : v;
    }

    /// <summary>Corners of triangles as the difference to the corner before.</summary>
    public static ushort[] Corners(this FieldStream f, ushort[] v) => f.Custom(
        v,
        static (s, x) =>
        {
            s.Write(x.Length);
            ushort last = 0;
            foreach (ushort corner in x)
            {
                // The difference wraps at 16 bits: 2 after 5 is written as 65533, and 5 + 65533
                // wraps back to 2 on reading.
                s.Write((ushort)(corner - last));
                last = corner;
            }
        },
        static s =>
        {
            var result = new ushort[Math.Max(0, s.ReadCount(sizeof(ushort)))];
            s.BaseStream.ReadExactly(MemoryMarshal.AsBytes(result.AsSpan()));
            // The first entry is a difference to 0 and so already right; the others become running
            // sums in place.
            for (int i = 1; i < result.Length; i++)
                result[i] += result[i - 1];
            return result;
        });

    private static T[] Make<T>(int count, Func<int, T> at)
    {
        var result = new T[count];
        for (int i = 0; i < count; i++)
            result[i] = at(i);
        return result;
    }
}
