using LibCore.Running;
using RuvAzor.Data;

namespace RuvAzor.Host;

public sealed partial class StaticData
{
    private static readonly PerGame<Action<GameDataInfo>?> RemoteChanged = new(() => null);

    private GameDataInfo remoteGameData = new();

    /// <summary>Raised after the remote game data was replaced.</summary>
    public static event Action<GameDataInfo> OnRemoteGameDataChanged
    {
        add => RemoteChanged.Value += value;
        remove => RemoteChanged.Value -= value;
    }

    /// <summary>Events, news, offers and prizes, as the lobby last sent them.</summary>
    public GameDataInfo RemoteGameData
    {
        get => remoteGameData;
        set
        {
            remoteGameData = value;
            RemoteChanged.Value?.Invoke(value);
        }
    }
}
