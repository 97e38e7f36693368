namespace RuvAzor.Host;

internal static class StorageExtensions
{
    /// <summary>An empty array is not written at all.</summary>
    public static T[]? OrNothing<T>(this T[] items) => items.Length > 0 ? items : null;
}
