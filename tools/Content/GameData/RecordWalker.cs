using System.Collections;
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
            // A member without a setter is derived from others; only lists hand theirs out that way.
            bool isList = property.Name == nameof(RewardDataList.ItemsList);
            if (isList ? record is RewardDataList { PresetRef: > 0 } or UpgradePriceList { PresetRef: > 0 } : property.SetMethod is not { IsPublic: true })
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
