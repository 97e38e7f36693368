namespace SceneEngine;

/// <summary>Sets a member and tells whether that has changed it, for setters that have something to do only then.</summary>
public static class SetPropertyUtility
{
    public static bool SetStruct<T>(ref T field, T value)
        where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;
        field = value;
        return true;
    }

    public static bool SetClass<T>(ref T? field, T? value)
        where T : class
    {
        if (Equals(field, value))
            return false;
        field = value;
        return true;
    }
}
