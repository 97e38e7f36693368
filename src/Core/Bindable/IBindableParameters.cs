namespace LibCore.Bindable;

/// <summary>A data record with positional parameters.</summary>
public interface IBindableParameters
{
    string[]? Parameters { get; }
}
