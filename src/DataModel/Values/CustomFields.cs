/*
 * Lets records pass the model's own types through a FieldStream like built-in ones. Each
 * single-value method gives Custom a writer and a reader, and the stream's direction decides which
 * one runs. The result must be assigned back, as in the Fields methods.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The data model's own encodings as fields of a record.</summary>
public static class CustomFields
{
    public static ResourceType ResourceType(this FieldStream f, ResourceType v) =>
        f.Custom(v, static (s, x) => s.Write(x), static s => s.ReadResourceType());

    /// <summary>
    /// Null can go in and come out, so the caller decides on a fallback.
    /// </summary>
    public static ResourceType[]? ResourceTypes(this FieldStream f, ResourceType[]? v) =>
        f.Custom(v, static (s, x) => s.Write(x), static s => s.ReadResourceTypeArray());

    public static RewardType RewardType(this FieldStream f, RewardType v) =>
        f.Custom(v, static (s, x) => s.Write(x), static s => s.ReadRewardType());

    public static UiUserEvent UiUserEvent(this FieldStream f, UiUserEvent v) =>
        f.Custom(v, static (s, x) => s.Write(x), static s => s.ReadUiUserEvent());

    public static GlobalCoordinates Coordinates(this FieldStream f, GlobalCoordinates v) =>
        f.Custom(v, static (s, x) => s.Write(x), static s => s.ReadGlobalCoordinates());

    /// <summary>Records in a row without flags; a missing list can't be told from an empty one.</summary>
    public static List<T> InlineList<T>(this FieldStream f, List<T> v)
        where T : class, IFastSerializable, new()
    {
        // The list must not be null even when reading, since its Count is taken first.
        int count = f.Custom(v.Count, static (s, x) => s.Write(x), static s => s.ReadCount());
        if (!f.IsReading)
        {
            // Writing leaves the list as it is and returns the same object.
            v.ForEach(x => f.Inline(x));
            return v;
        }

        // A negative count would make the List constructor throw; -1 gives capacity 0, the loop
        // does not run and the result is empty.
        var result = new List<T>(Math.Max(count, 0));
        for (int i = 0; i < count; i++)
            result.Add(f.Inline(new T()));
        return result;
    }

    /// <summary>
    /// The key type selects this overload. The inner call has three arguments and so goes to the
    /// stream's general dictionary method, not back here.
    /// </summary>
    public static Dictionary<ResourceType, T>? Dictionary<T>(this FieldStream f, Dictionary<ResourceType, T>? v)
        where T : class, IFastSerializable, new() =>
        f.Dictionary(v, CustomTypesSerialization.Write, CustomTypesSerialization.ReadResourceType);

    public static Dictionary<UiUserEvent, T>? Dictionary<T>(this FieldStream f, Dictionary<UiUserEvent, T>? v)
        where T : class, IFastSerializable, new() =>
        f.Dictionary(v, CustomTypesSerialization.Write, CustomTypesSerialization.ReadUiUserEvent);
}
