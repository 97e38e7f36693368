using System.Buffers.Binary;

namespace LibCore.Compression;

/// <summary>
/// The LZF block format. A control byte below 32 starts a run of that many bytes and one more, taken as they are. Any other one holds
/// the length of a repetition in its upper three bits (7: the next byte adds to it) and, with the byte after, how far back it begins.
/// </summary>
internal static class LzfBlock
{
    private const int LongLength = 7;

    /// <summary>Returns how many bytes were written; 0 when they don't fit.</summary>
    public static int Compress(ReadOnlySpan<byte> input, Span<byte> output)
    {
        // Where each group of three bytes was last seen, counted from 1.
        Span<int> seen = stackalloc int[LZF.HSIZE];
        seen.Clear();
        int written = 0;
        int pending = 0;
        int i = 0;
        while (i + 3 < input.Length)
        {
            uint three = BinaryPrimitives.ReadUInt32LittleEndian(input[i..]) << 8;
            ref int last = ref seen[(int)((three * 2654435761) >> (32 - LZF.HLOG))];
            int start = last - 1;
            last = i + 1;
            int length = start >= 0 && i - start <= LZF.MAX_OFF
                ? input[start..].CommonPrefixLength(input.Slice(i, Math.Min(input.Length - i, LZF.MAX_REF)))
                : 0;
            if (length < 3)
            {
                i++;
                continue;
            }

            if (!WriteRun(input[pending..i], output, ref written) || !WriteRepetition(i - start, length, output, ref written))
                return 0;
            i += length;
            pending = i;
        }

        return WriteRun(input[pending..], output, ref written) ? written : 0;
    }

    /// <summary>
    /// Returns how many bytes were written; 0 when they don't fit or a repetition begins before the start. Input cut short throws.
    /// </summary>
    public static int Decompress(ReadOnlySpan<byte> input, Span<byte> output)
    {
        int written = 0;
        int i = 0;
        while (i < input.Length)
        {
            int control = input[i++];
            if (control < LZF.MAX_LIT)
            {
                int run = control + 1;
                if (run > input.Length - i)
                    throw new IndexOutOfRangeException("The compressed data is cut short");
                if (run > output.Length - written)
                    return 0;
                input.Slice(i, run).CopyTo(output[written..]);
                i += run;
                written += run;
                continue;
            }

            int length = control >> 5;
            if (length == LongLength)
                length += input[i++];
            length += 2;
            int back = ((control & 31) << 8) + input[i++] + 1;
            if (back > written || length > output.Length - written)
                return 0;

            // The repetition may reach into what it writes itself.
            for (int end = written + length; written < end; written++)
                output[written] = output[written - back];
        }

        return written;
    }

    private static bool WriteRun(ReadOnlySpan<byte> bytes, Span<byte> output, ref int written)
    {
        while (!bytes.IsEmpty)
        {
            int length = Math.Min(bytes.Length, LZF.MAX_LIT);
            if (length + 1 > output.Length - written)
                return false;
            output[written++] = (byte)(length - 1);
            bytes[..length].CopyTo(output[written..]);
            written += length;
            bytes = bytes[length..];
        }

        return true;
    }

    private static bool WriteRepetition(int back, int length, Span<byte> output, ref int written)
    {
        if (output.Length - written < 3)
            return false;
        back--;
        length -= 2;
        output[written++] = (byte)((Math.Min(length, LongLength) << 5) | (back >> 8));
        if (length >= LongLength)
            output[written++] = (byte)(length - LongLength);
        output[written++] = (byte)back;
        return true;
    }
}
