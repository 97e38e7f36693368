using System.Reflection;

namespace LibCore;

/// <summary>What is often asked about a type, found out once.</summary>
public static class TypeOf<T>
{
    public static readonly Type Raw = typeof(T);
    public static readonly string Name = Raw.Name;
    public static readonly TypeCode TypeCode = Type.GetTypeCode(Raw);
    public static readonly Assembly Assembly = Raw.Assembly;
    public static readonly bool IsValueType = Raw.IsValueType;
}
