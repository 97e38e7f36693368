using LibCore.Running;

namespace RuvAzor.Host;

/// <summary>The player's map.</summary>
public sealed class ServerMap : IServerMap
{
    private static readonly PerGame<ServerMap?> Instance = new(() => null);

    public static ServerMap S => Instance.Value!;

    public static void Create()
    {
        DebugEx.Assert(S == null);
        Instance.Value = new ServerMap();
    }

    public static void Destroy() => Instance.Value = null;
}
