using System.Text;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

/// <summary>A lobby that is out of reach until a test or a script connects the player to it.</summary>
public sealed class ScriptedLobby : IRemoteServerConnection
{
    private Func<NetOperationRequest, Task<NetOperationResult[]>>? answer;

    public List<NetOperationRequest> Requests { get; } = [];

    public bool IsConnected => Status == ConnectionStatus.Connected;

    public ConnectionStatus Status { get; set; } = ConnectionStatus.Disconnected;

    public NetOperationSessionData? Session { get; set; }

    /// <summary>The player is logged in, and every request is answered in this way.</summary>
    public void Connect(Func<NetOperationRequest, Task<NetOperationResult[]>> answerRequest)
    {
        answer = answerRequest;
        Status = ConnectionStatus.Connected;
    }

    /// <summary>The player is logged in and finds these opponents, one after another.</summary>
    public void Connect(params string[] opponents) => Connect(request => Task.FromResult<NetOperationResult[]>(request switch
    {
        ArenaMatchmakingDataReq search => [new ArenaMatchmakingDataRes
        {
            BattleData = Find<PlayerEntityBattleData>(opponents, search.VariantIndex),
            NextVariantIndex = (short)(search.VariantIndex + 1),
        }],
        DuelistDataReq search => [new DuelistDataRes
        {
            BattleData = Find<DuelistBattleData>(opponents, search.VariantIndex),
            NextVariantIndex = (short)(search.VariantIndex + 1),
        }],
        _ => [],
    }));

    /// <summary>A game that nobody answers gives up at once.</summary>
    public Task<NetworkResult> ConnectAsync(ConnectionConfig config, ILobbyRequestObserver observer, CancellationToken ct)
    {
        if (answer == null)
            return Task.FromResult(NetworkResult.ProfileDuplication);
        Status = ConnectionStatus.Connected;
        return Task.FromResult(NetworkResult.OK);
    }

    public void Disconnect() => Status = ConnectionStatus.Disconnected;

    public void StartKeepAliveThread(float keepAlivePeriod)
    {
    }

    public void StopKeepAliveThread()
    {
    }

    public Task<NetOperationResult[]> PostInternalAsync(
        NetOperationRequest req, OperationType opType, bool reqFullConnection, CancellationToken ct)
    {
        Requests.Add(req);
        return answer?.Invoke(req).WaitAsync(ct) ?? throw new InvalidOperationException("Nobody is connected");
    }

    public void ReportDebugInfo(StringBuilder builder) => throw new NotSupportedException();

    private static T? Find<T>(string[] opponents, int index)
        where T : BaseBattleData, new()
    {
        if (opponents.Length == 0)
            return null;
        int i = index % opponents.Length;
        long[] characters = [.. StaticData.S.Characters.Keys.Order()];
        return new T { Id = i + 1, Nickname = DataProtection.Encrypt(opponents[i]), Character_Data_Id = characters[i % characters.Length] };
    }
}
