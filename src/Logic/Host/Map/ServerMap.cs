using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The player's map.</summary>
public sealed class ServerMap : IServerMap
{
    private static readonly PerGame<ServerMap?> Instance = new(() => null);

    public static ServerMap S => Instance.Value!;

    /// <summary>The world that is loaded.</summary>
    public MapLayerType CurrentLayer { get; set; } = MapLayerType.Ground;

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new ServerMap();
    }

    public static void Destroy() => Instance.Value = null;
}
