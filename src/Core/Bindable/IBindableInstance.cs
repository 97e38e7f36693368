namespace LibCore.Bindable;

/// <summary>An object whose properties hold bindable values.</summary>
public interface IBindableInstance;
