/*
 * Hands the text on as it is, null as ""; its own check accepts anything.
 */
namespace LibCore.Bindable;

public sealed class StringRef(int index) : ValueRef<string>(index)
{
    protected override string ConvertValue(string? arg) => arg ?? "";

    protected override void ValidateValue(string? arg, BindableParamMeta info)
    {
    }
}
