/*
 * Supplies inputs that are set on construction and can be read at once, with no binding to a
 * record.
 */
namespace LibCore.Bindable;

/// <summary>An input fixed in code.</summary>
public abstract class Const<T> : BindableValue<T>
{
    protected Const(T value) => SetValue(value);
}

public sealed class BoolConst(bool value) : Const<bool>(value);

public sealed class IntConst(int value) : Const<int>(value);

public sealed class StringConst(string value) : Const<string>(value);

public sealed class EnumConst<T>(T value) : Const<T>(value)
    where T : struct, Enum;
