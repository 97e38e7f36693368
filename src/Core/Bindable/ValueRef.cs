/*
 * Turns the text at one position into a typed value. Validate checks the position, description and
 * type before ValidateValue judges the text; Bind converts and stores it, and Reset makes it
 * unreadable again.
 */
namespace LibCore.Bindable;

/// <summary>An input that refers to one position of a record's parameters.</summary>
public abstract class ValueRef<T>(int index) : BindableValue<T>, IBindableValue
{
    public virtual Type? OwnerType { get; set; }

    public virtual int Index => index;

    protected virtual Type DataType => typeof(T);

    /// <summary>
    /// Conversion comes first, so when it throws, the earlier value stays.
    /// </summary>
    public virtual void Bind(string[] args) => SetValue(ConvertValue(args[Index]));

    public virtual void Reset() => ClearValue();

    public virtual void Validate(string[]? args, BindableParamMeta[] info)
    {
        string? owner = OwnerType?.Name;
        if (args.IsEmpty())
            throw new BindableParameterException($"{owner}: Expected argument #{Index} but args are empty");
        if (!args.IsValidIndex(Index))
            throw new BindableParameterException($"{owner}: Expected argument #{Index} but max is #{args.Length - 1}");
        // Matched by Index, so the order of the descriptions doesn't matter.
        var meta = info.FirstOrDefault(x => x.Index == Index)
            ?? throw new BindableParameterException($"{owner}: Cannot find info for #{Index} in attributes!");
        // The types must be identical: an int described for a LongRef is refused, though it would
        // fit.
        if (meta.ParamType != DataType)
            throw new BindableParameterException(
                $"{owner}: Invalid type for #{Index}: in attributes '{meta.ParamType.Name}' and required in code is '{DataType.Name}'");
        ValidateValue(args[Index], meta);
    }

    protected abstract T ConvertValue(string? arg);

    protected abstract void ValidateValue(string? arg, BindableParamMeta info);
}
