/*
 * Reads "1" or "true", in any case, as true. Conversion takes all else for false; only validation
 * rejects null and other text.
 */
namespace LibCore.Bindable;

public sealed class BoolRef(int index) : ValueRef<bool>(index)
{
    protected override bool ConvertValue(string? arg) => arg?.ToLowerInvariant() is "1" or "true";

    protected override void ValidateValue(string? arg, BindableParamMeta info)
    {
        string? lower = arg?.ToLowerInvariant();
        if (lower is not ("1" or "true" or "0" or "false"))
            throw new BindableParameterException($"Cannot convert arg '{lower}' to bool: '0/1' or 'true/false' expected");
    }
}
