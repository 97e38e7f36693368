namespace LibCore.Bindable;

/// <summary>A reference to a value of an enumeration, given by name or number.</summary>
public sealed class EnumRef<T>(int index) : ValueRef<T>(index)
    where T : struct, Enum
{
    protected override T ConvertValue(string? arg) => Enums.ToEnum<T>(arg);

    protected override void ValidateValue(string? arg, BindableParamMeta info)
    {
        if (!Enum.TryParse<T>(arg, out _))
            throw new BindableParameterException($"Cannot convert arg '{arg}' to {typeof(T).Name}");
    }
}
