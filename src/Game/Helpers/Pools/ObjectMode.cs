namespace OrvikClient.Helpers;

/// <summary>Removes its object from builds or hosts where it is not wanted.</summary>
public sealed class ObjectMode : Component
{
#if DEBUG
    private const bool IsDebugBuild = true;
#else
    private const bool IsDebugBuild = false;
#endif

    private readonly DebugType debugMode = DebugType.DebugOnly;
    private readonly PlayerType playerMode = PlayerType.Always;

    public enum DebugType
    {
        Always = 0,
        DebugOnly = 1,
        ReleaseOnly = 2,
    }

    public enum PlayerType
    {
        Always = 0,

        /// <summary>There is no editor: objects for it never stay.</summary>
        EditorOnly = 1,
        PublicOnly = 2,
        DestroyOnStart = 3,
    }

    protected override void OnCreate()
    {
        bool fitsBuild = debugMode == DebugType.Always || debugMode == DebugType.DebugOnly == IsDebugBuild;
        if (!fitsBuild || playerMode is PlayerType.EditorOnly or PlayerType.DestroyOnStart)
            Owner.Destroy();
    }
}
