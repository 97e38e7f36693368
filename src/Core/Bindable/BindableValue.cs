namespace LibCore.Bindable;

/// <summary>A typed input of an object. It can be read only while it is set.</summary>
public abstract class BindableValue<T>
{
    private T? value;
    private bool isInited;

    public T Value => isInited ? value! : throw new NotSupportedException("Value is not initialized");

    protected void SetValue(T newValue)
    {
        value = newValue;
        isInited = true;
    }

    protected void ClearValue()
    {
        value = default;
        isInited = false;
    }
}
