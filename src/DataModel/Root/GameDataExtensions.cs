using RuvAzor.Data;

namespace RuvAzor.Utils;

public static class GameDataExtensions
{
    /// <summary>The records that are in play, in the table's order.</summary>
    public static IEnumerable<T> AvailableToPlayer<T>(this Dictionary<long, T> items)
        where T : IGameDataItem => items.Values.Available();

    public static IEnumerable<T> Available<T>(this IEnumerable<T> items)
        where T : IGameDataItem => items.Where(AvailableToPlayer);

    public static bool AvailableToPlayer<T>(this T arg)
        where T : IGameDataItem => arg.AvailableToPlayer;

    /// <summary>The record of a reference; none when it is gone.</summary>
    public static T? Find<T>(this T[] items, long dataRef)
        where T : class, IGameDataItem => items.Find(dataRef, static x => x.DataId);
}
