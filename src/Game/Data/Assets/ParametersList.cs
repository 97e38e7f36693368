using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The looks of the records of one table, each loaded when it is first asked for.</summary>
/// <param name="resourcePath">Stands before a record's <see cref="IPrefabSettingsRef.PrefabName"/>.</param>
public sealed class ParametersList<PrefabT, DataT>(string resourcePath)
    where PrefabT : PrefabParameters<DataT>
    where DataT : class, IPrefabSettingsRef
{
    private readonly Dictionary<long, PrefabT> items = new(16);

    public PrefabT? this[DataT? data] => Get(data);

    public PrefabT? Get(DataT? data)
    {
        if (data == null)
        {
            DebugEx.DefaultLog.LogError($"data is null while getting {typeof(PrefabT).Name} prefab!");
            return null;
        }

        if (items.TryGetValue(data.DataId, out var known))
            return known;
        if (Engine.Current.Resources.Load<PrefabT>(resourcePath + data.PrefabName) is not { } loaded)
            return null;
        loaded.Data = data;
        return items[data.DataId] = loaded;
    }
}
