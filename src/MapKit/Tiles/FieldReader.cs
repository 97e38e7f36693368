using System.Buffers.Binary;
using System.Text;

namespace MapKit;

/// <summary>Reads numbered fields from a span and trusts no length in it: whatever does not fit is an <see cref="InvalidDataException"/>.</summary>
internal ref struct FieldReader(ReadOnlySpan<byte> bytes)
{
    private readonly ReadOnlySpan<byte> bytes = bytes;
    private int position;

    public readonly bool HasMore => position < bytes.Length;

    public readonly int BytesLeft => bytes.Length - position;

    public ulong Number()
    {
        ulong result = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            if (position >= bytes.Length)
                throw new InvalidDataException("The data ends inside a number");
            byte next = bytes[position++];
            result |= (ulong)(next & 127) << shift;
            if (next < 128)
                return result;
        }

        throw new InvalidDataException("A number is too long");
    }

    /// <summary>A number whose lowest bit is the sign.</summary>
    public long SignedNumber()
    {
        ulong raw = Number();
        return (long)(raw >> 1) ^ -(long)(raw & 1);
    }

    public ReadOnlySpan<byte> Block() => Take(Number());

    public string Text() => Encoding.UTF8.GetString(Block());

    public float Single() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public double Double() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));

    /// <summary>Passes over the content of a field that nobody asked for.</summary>
    public void Skip(ulong field)
    {
        switch (field & 7)
        {
            case 0: Number(); break;
            case 1: Take(8); break;
            case 2: Block(); break;
            case 5: Take(4); break;
            default: throw new InvalidDataException($"Unknown kind of field {field}");
        }
    }

    private ReadOnlySpan<byte> Take(ulong length)
    {
        if (length > (ulong)BytesLeft)
            throw new InvalidDataException($"{length} bytes announced, {BytesLeft} left");
        var taken = bytes.Slice(position, (int)length);
        position += (int)length;
        return taken;
    }
}
