namespace LibCore.Bindable;

/// <summary>A value that is taken from one position of a record's parameters.</summary>
public interface IBindableValue
{
    /// <summary>The class of the object that declared the value.</summary>
    Type? OwnerType { get; set; }

    int Index { get; }

    void Bind(string[] args);

    void Reset();

    void Validate(string[]? args, BindableParamMeta[] info);
}
