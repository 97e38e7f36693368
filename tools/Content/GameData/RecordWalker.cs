using System.Collections;
using System.Reflection;
using LibCore.Serialization;
using RuvAzor.Data;

namespace ContentTool.GameData;

/// <summary>Finds records of a class wherever they stand inside the game data.</summary>
internal static class RecordWalker
{
    /// <summary>Every record of every table; the single records among them.</summary>
    public static IEnumerable<object> Roots(object data) =>
        data.GetType().GetProperties().Select(x => x.GetValue(data)).SelectMany(Items);

    /// <summary>
    /// The record itself and everything below it. What a list shares with a preset is left out: it stands in the preset's own table.
    /// </summary>
    public static IEnumerable<object> Inside(object record)
    {
        yield return record;
        foreach (var property in record.GetType().GetProperties())
        {
            if (property.GetIndexParameters().Length > 0 || property.IsDefined(typeof(BinIgnoreAttribute)))
                continue;
            if (property.Name == nameof(RewardDataList.ItemsList) && record is RewardDataList { PresetRef: > 0 } or UpgradePriceList { PresetRef: > 0 })
                continue;
            foreach (object item in Items(property.GetValue(record)).SelectMany(Inside))
                yield return item;
        }
    }

    private static IEnumerable<object> Items(object? value) => value switch
    {
        Record record => [record],
        IDictionary dictionary => dictionary.Values.OfType<Record>(),
        IEnumerable list and not string => list.OfType<Record>(),
        _ => [],
    };
}
