using System.Runtime.CompilerServices;

namespace LibCore.Serialization.Members;

/// <summary>Takes any number, named or not, but only enumerations of 32-bit integers can be written.</summary>
internal sealed class EnumSerializer<T> : ValueSerializer<T>
    where T : struct, Enum
{
    private static readonly bool Is32Bit = Enum.GetUnderlyingType(typeof(T)) == typeof(int);

    public override void Write(T value, BinaryWriter writer) =>
        writer.Write(Is32Bit ? Unsafe.BitCast<T, int>(value) : throw new InvalidCastException($"{typeof(T).Name} is no int"));

    public override T Read(BinaryReader reader)
    {
        int number = reader.ReadInt32();
        return Is32Bit ? Unsafe.BitCast<int, T>(number) : default;
    }
}
