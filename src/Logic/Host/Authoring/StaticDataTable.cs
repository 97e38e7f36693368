using System.Collections;
using System.Reflection;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The one member of the static data that holds records of a class: an array of them, or a dictionary by their key.</summary>
internal sealed class StaticDataTable(FullClientData data, Type recordClass)
{
    /// <summary>Several files may fill one table; a key may stand in it only once.</summary>
    public void Add(Array records)
    {
        if (Find(recordClass.MakeArrayType()) is { } array)
        {
            var known = (Array?)array.GetValue(data) ?? Array.CreateInstance(recordClass, 0);
            var all = Array.CreateInstance(recordClass, known.Length + records.Length);
            known.CopyTo(all, 0);
            records.CopyTo(all, known.Length);
            array.SetValue(data, all);
            return;
        }

        var key = Array.Find(recordClass.GetProperties(), x => x.IsDefined(typeof(PrimaryKeyAttribute)))
            ?? throw new InvalidOperationException($"Property with [PrimaryKey] expected in class '{recordClass.FullName}'");
        var dictionary = Find(typeof(Dictionary<,>).MakeGenericType(key.PropertyType, recordClass))
            ?? throw new InvalidOperationException(
                $"Cannot find property in class '{nameof(FullClientData)}' with type '{recordClass.FullName}[]' "
                + $"or type 'Dictionary<{key.PropertyType.FullName},{recordClass.FullName}>'");
        var table = (IDictionary)dictionary.GetValue(data)!;
        foreach (object record in records)
            table.Add(key.GetValue(record)!, record);
    }

    private static PropertyInfo? Find(Type type) => Array.Find(typeof(FullClientData).GetProperties(), x => x.PropertyType == type);
}
