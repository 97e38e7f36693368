namespace RuvAzor.Data;

/// <summary>
/// A small value that wraps a name. The platform may convert it to text or to its own type and to nothing else.
/// </summary>
public interface INameValue<T> : IEquatable<T>, IComparable<T>, IConvertible
    where T : struct, INameValue<T>
{
    string? Name { get; }

    static abstract T FromName(string name);

    TypeCode IConvertible.GetTypeCode() => TypeCode.Object;

    string IConvertible.ToString(IFormatProvider? provider) => Name!;

    object IConvertible.ToType(Type conversionType, IFormatProvider? provider)
    {
        if (conversionType == typeof(string))
            return Name!;
        return conversionType == typeof(T) ? (T)this : throw NoConversion(conversionType);
    }

    bool IConvertible.ToBoolean(IFormatProvider? provider) => throw NoConversion(typeof(bool));

    byte IConvertible.ToByte(IFormatProvider? provider) => throw NoConversion(typeof(byte));

    char IConvertible.ToChar(IFormatProvider? provider) => throw NoConversion(typeof(char));

    DateTime IConvertible.ToDateTime(IFormatProvider? provider) => throw NoConversion(typeof(DateTime));

    decimal IConvertible.ToDecimal(IFormatProvider? provider) => throw NoConversion(typeof(decimal));

    double IConvertible.ToDouble(IFormatProvider? provider) => throw NoConversion(typeof(double));

    short IConvertible.ToInt16(IFormatProvider? provider) => throw NoConversion(typeof(short));

    int IConvertible.ToInt32(IFormatProvider? provider) => throw NoConversion(typeof(int));

    long IConvertible.ToInt64(IFormatProvider? provider) => throw NoConversion(typeof(long));

    sbyte IConvertible.ToSByte(IFormatProvider? provider) => throw NoConversion(typeof(sbyte));

    float IConvertible.ToSingle(IFormatProvider? provider) => throw NoConversion(typeof(float));

    ushort IConvertible.ToUInt16(IFormatProvider? provider) => throw NoConversion(typeof(ushort));

    uint IConvertible.ToUInt32(IFormatProvider? provider) => throw NoConversion(typeof(uint));

    ulong IConvertible.ToUInt64(IFormatProvider? provider) => throw NoConversion(typeof(ulong));

    private static InvalidCastException NoConversion(Type target) => new($"{typeof(T).Name} doesn't convert to {target.Name}");
}
