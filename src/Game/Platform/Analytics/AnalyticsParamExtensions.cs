namespace OrvikClient.Platform;

internal static class AnalyticsParamExtensions
{
    /// <summary>Of parameters with one name the first counts.</summary>
    public static Dictionary<string, object?> ToMap(this AnalyticsParam[] parameters, string eventName)
    {
        var map = new Dictionary<string, object?>();
        foreach (var (name, value) in parameters)
        {
            if (!map.TryAdd(name, value))
                DebugEx.DefaultLog.LogWarning($"Invalid event tracking logic - parameter {name} is duplicated! Event name: {eventName}");
        }

        return map;
    }
}
