namespace LibCore;

/// <summary>Lists, counts and checks the values of an enumeration.</summary>
public static class Enums
{
    public static bool IsDefined<T>(T value)
        where T : struct, Enum => Enum.IsDefined(value);

    public static T ToEnum<T>(int value)
        where T : struct, Enum
    {
        var result = (T)Enum.ToObject(typeof(T), value);
        return Enum.IsDefined(result)
            ? result
            : throw new InvalidOperationException($"Unknown enum ({typeof(T).Name}) id: '{value}'");
    }
}
