using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Entries written in place, or the number of a preset whose entries the list shares once all data is loaded.</summary>
public abstract class PresetList<T> : GameDataBindable
    where T : class, IFastSerializable, new()
{
    // A resolved list is still written as its reference.
    private bool hasItems = true;
    private T[]? items = [];

    protected PresetList()
    {
    }

    protected PresetList(long presetRef) => ReferTo(presetRef);

    protected PresetList(T[]? arrayVal) => items = arrayVal ?? [];

    public long PresetRef { get; private set; }

    /// <summary>Empty until a preset is resolved.</summary>
    public T[] ItemsList => items ?? [];

    public bool IsEmpty => ItemsList.Length == 0;

    public sealed override void Resolve(IGameData data) => items ??= FindPreset(data);

    protected abstract T[] FindPreset(IGameData data);

    protected sealed override void Fields(FieldStream f)
    {
        hasItems = f.Bool(hasItems);
        if (hasItems)
            items = f.Array(items) ?? [];
        else if (f.IsReading)
            ReferTo(f.Int64(0));
        else
            f.Int64(PresetRef);
    }

    private void ReferTo(long presetRef)
    {
        hasItems = false;
        items = null;
        PresetRef = presetRef;
        ResolveLater();
    }
}
