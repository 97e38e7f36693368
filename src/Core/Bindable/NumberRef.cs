/*
 * Parses whole and fractional numbers. Conversion and validation share Prepare, the style and the
 * invariant culture, so they accept the same text whatever the machine's locale; keep them alike.
 */
using System.Globalization;
using System.Numerics;

namespace LibCore.Bindable;

/// <summary>A reference to a number; an empty parameter is 0.</summary>
public abstract class NumberRef<T>(int index, string typeName, NumberStyles style) : ValueRef<T>(index)
    where T : INumberBase<T>
{
    protected sealed override T ConvertValue(string? arg) =>
        arg.IsNullOrEmpty() ? T.Zero : T.Parse(Prepare(arg), style, CultureInfo.InvariantCulture);

    protected sealed override void ValidateValue(string? arg, BindableParamMeta info)
    {
        if (!arg.IsNullOrEmpty() && !T.TryParse(Prepare(arg), style, CultureInfo.InvariantCulture, out _))
            throw new BindableParameterException($"Cannot convert arg '{arg}' to {typeName}");
    }

    protected virtual string Prepare(string arg) => arg;
}

/// <summary>
/// The integer style takes a sign and outer spaces, but no decimal point or thousands separator.
/// </summary>
public sealed class IntRef(int index) : NumberRef<int>(index, "int", NumberStyles.Integer);

public sealed class LongRef(int index) : NumberRef<long>(index, "long", NumberStyles.Integer);

public sealed class FloatRef(int index) : NumberRef<float>(index, "float", NumberStyles.Float)
{
    /// <summary>
    /// Allows a decimal comma: "1,5" is read as 1.5. A comma never separates thousands, so "1,000"
    /// is 1.
    /// </summary>
    protected override string Prepare(string arg) => arg.Replace(',', '.');
}
