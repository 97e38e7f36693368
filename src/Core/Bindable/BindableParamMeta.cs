/*
 * Describes one parameter, and collects the descriptions from an enumeration member's attributes.
 * ValueRef.Validate later picks one by Index and compares its ParamType.
 */
using System.Reflection;

namespace LibCore.Bindable;

/// <summary>Describes one positional parameter of a kind of object.</summary>
public sealed class BindableParamMeta(int index, string name, Type paramType)
{
    public int Index { get; } = index;

    public string Name { get; } = name;

    public Type ParamType { get; } = paramType;

    /// <summary>
    /// Missing when the description names no table.
    /// </summary>
    public EditorResourceName? Reference { get; init; }

    public bool IsOptional { get; init; }

    public string? Filter { get; init; }

    public LocalizableFlag IsLocalized { get; init; }

    public string? DisplayType { get; init; }

    /// <summary>The descriptions at a member of an enumeration.</summary>
    public static BindableParamMeta[] GetParameters(object? enumValue)
    {
        if (enumValue == null)
            throw new ArgumentNullException(nameof(enumValue), "not null value expected");
        var type = enumValue.GetType();
        if (!type.IsEnum)
            throw new ArgumentException($"T must be an enumerated type but found {type.Name}");
        // Works only for a value that has a name. An undefined number turns into digits and an
        // unnamed combination of flags into a list with commas; neither is a field, so both throw.
        return GetParameters(type.GetField(enumValue.ToString()!)
            ?? throw new ArgumentException($"Field not found {enumValue} in type {type.Name}"));
    }

    /// <summary>
    /// A member without attributes gives an empty array. Reflection promises no order, so find a
    /// description by its Index, not by its place in the array.
    /// </summary>
    public static BindableParamMeta[] GetParameters(FieldInfo? field) => field == null
        ? throw new ArgumentNullException(nameof(field), "not null field expected")
        : [.. field.GetCustomAttributes<BindableParamAttribute>(inherit: false).Select(x => x.Info)];
}
