using System.Reflection;

namespace LibCore;

/// <summary>Lists the members of a class together with those of its bases, the most derived class first, and tests types.</summary>
public static class ReflectionExtensions
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static IEnumerable<PropertyInfo> GetInstanceProperties(this Type? t, bool includeBaseClasses) =>
        ClassesOf(t, includeBaseClasses).SelectMany(static x => x.GetProperties(Declared));

    public static IEnumerable<FieldInfo> GetInstanceFields(this Type? t, bool includeBaseClasses) =>
        ClassesOf(t, includeBaseClasses).SelectMany(static x => x.GetFields(Declared & ~BindingFlags.Static));

    public static bool HasAttribute<T>(this Type t)
        where T : Attribute => t.IsDefined(typeof(T), inherit: true);

    public static bool HasAttribute<T>(this PropertyInfo t)
        where T : Attribute => Attribute.IsDefined(t, typeof(T), inherit: true);

    public static bool HasAttribute<T>(this FieldInfo t)
        where T : Attribute => t.IsDefined(typeof(T), inherit: true);

    public static bool IsEnum(this Type t) => t.IsEnum;

    public static bool IsClass(this Type t) => t.IsClass;

    public static bool IsInterface(this Type t) => t.IsInterface;

    public static Type Get1stGenericArgument(this Type t) => t.GetGenericArgument(0);

    public static Type GetGenericArgument(this Type t, int index) => t.GenericTypeArguments[index];

    public static MethodInfo? GetDeclaredMethod(this Type t, string methodName) => t.GetMethod(methodName, Declared);

    private static IEnumerable<Type> ClassesOf(Type? t, bool includeBaseClasses)
    {
        for (; t != null && t != typeof(object); t = includeBaseClasses ? t.BaseType : null)
            yield return t;
    }
}
