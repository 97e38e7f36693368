/*
 * Attaches parameter descriptions to enumeration members, one attribute a position. The
 * constructors pack their arguments into a BindableParamMeta, which
 * BindableParamMeta.GetParameters reads back by reflection.
 */
namespace LibCore.Bindable;

/// <summary>Describes a positional parameter at the member of an enumeration that names a kind of object.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class BindableParamAttribute : Attribute
{
    /// <summary>
    /// The paramsNum counts from 0: ValueRef finds the description by it and reads the argument at
    /// the same index. The fourth argument's type picks the overload, here localization rather than
    /// a table.
    /// </summary>
    public BindableParamAttribute(int paramsNum, string name, Type type, LocalizableFlag isLocalized) =>
        Info = new BindableParamMeta(paramsNum, name, type) { IsLocalized = isLocalized };

    public BindableParamAttribute(int paramsNum, string name, Type type, EditorResourceName reference) =>
        Info = new BindableParamMeta(paramsNum, name, type) { Reference = reference };

    public BindableParamAttribute(int paramsNum, string name, Type type, string displayType, LocalizableFlag isLocalized) =>
        Info = new BindableParamMeta(paramsNum, name, type) { DisplayType = displayType, IsLocalized = isLocalized };

    public BindableParamAttribute(int paramsNum, string name, Type type, EditorResourceName reference, string filter) =>
        Info = new BindableParamMeta(paramsNum, name, type) { Reference = reference, Filter = filter };

    /// <summary>
    /// A bool in fifth place marks the parameter optional, where a string would set the filter.
    /// </summary>
    public BindableParamAttribute(int paramsNum, string name, Type type, EditorResourceName reference, bool isOptional) =>
        Info = new BindableParamMeta(paramsNum, name, type) { Reference = reference, IsOptional = isOptional };

    public BindableParamMeta Info { get; }
}
