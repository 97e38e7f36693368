using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The event that all players work on together. The lobby counts for all; where it has nothing to say, the player's own part is shown.</summary>
public sealed class CooperativeEventsController
{
    private const string CacheFileName = "cooperativeEvents.cache";

    private static readonly TimeSpan DefaultUpdatePeriod = TimeSpan.FromSeconds(30);
    private static readonly LogCat Log = new("CooperativeEvents");

    private CancellationTokenSource? cts;

    public event Action<ExorcsimGlobalEventInfo>? OnExorcsimGlobalEventDataChanged;

    /// <summary>What the lobby has last told; missing until then.</summary>
    public ExorcsimGlobalEventInfo? ExorcsimGlobalEventData { get; private set; }

    /// <summary>The player's own part.</summary>
    public int ExorcsimGlobalEventCurrentPlayerProress =>
        Progress.ExorcismGlobalEventIteration == Settings.ExorcismGlobalEventIteration ? Progress.ExorcismGlobalEventCounter : 0;

    public int ExorcsimGlobalEventProgress => CurrentData?.Progress ?? ExorcsimGlobalEventCurrentPlayerProress;

    public int ExorcsimGlobalEventPlayersCount => CurrentData?.PlayersCount ?? Math.Min(ExorcsimGlobalEventCurrentPlayerProress, 1);

    public bool IsExorcsimGlobalEventGoalReached => ExorcsimGlobalEventProgress >= Settings.ExorcismGlobalEventGoal;

    private static ProfileProgress Progress => ClientProfile.S.Progress;

    private static SettingsInfo Settings => StaticData.S.RemoteGameData.Settings;

    /// <summary>None when the lobby still speaks of an event that is over.</summary>
    private ExorcsimGlobalEventInfo? CurrentData =>
        ExorcsimGlobalEventData?.Iteration >= Settings.ExorcismGlobalEventIteration ? ExorcsimGlobalEventData : null;

    /// <summary>Running workers are replaced.</summary>
    public void StartBgWorkers()
    {
        StopBgWorkers();
        ExorcsimGlobalEventData ??= CacheFile.Read(CacheFileName, Log, "Failed to load cooperative events data from cache, error: ", ReadData);
        OnRemoteGameDataChanged(StaticData.S.RemoteGameData);
        StaticData.OnRemoteGameDataChanged += OnRemoteGameDataChanged;
        cts = new CancellationTokenSource();
        UpdateThreadAsync(cts.Token).RunInParrallel(configureAwait: true);
    }

    public void StopBgWorkers()
    {
        StaticData.OnRemoteGameDataChanged -= OnRemoteGameDataChanged;
        cts?.Cancel();
        cts = null;
    }

    private static bool IsAnyAvailable() => StaticData.S.GatheringEvents.Any(
        x => x.IsCooperativeEvent && Server.S.Logic.IsEventAvailable(x.DataId, allowExpiredCoopEvents: true, allowCompletedCoopEvents: true));

    private async Task UpdateThreadAsync(CancellationToken ct)
    {
        while (!ct.IsCancellationRequested)
        {
            var pause = DefaultUpdatePeriod;
            try
            {
                if (Client.S is { ApplicationActive: true, Lobby.IsConnected: true } && !ClientProfile.S.Tutorial.IsTutorialActive && IsAnyAvailable())
                {
                    pause = TimeSpan.FromSeconds(Math.Max(Settings.CooperativeEventsDataUpdatePeriod, 1));
                    var reply = await Client.S.Lobby.Connection.AskAsync<ExorcsimGlobalEventInfoRes>(
                        new ExorcsimGlobalEventInfoReq(), OperationType.Background, ct);
                    if (reply.Data != null && !reply.Data.Equals(ExorcsimGlobalEventData))
                        Take(reply.Data);
                }
            }
            catch (NetworkErrorException)
            {
                // The connection has reported it.
            }
            catch (Exception ex) when (ex is not OperationCanceledException)
            {
                Log.LogError("Failed to get exorcism global event data from server, error: " + ex.Message);
            }

            await MainThread.Current.Delay(pause, ct);
        }
    }

    private void Take(ExorcsimGlobalEventInfo data)
    {
        ExorcsimGlobalEventData = data;
        CacheFile.Write(CacheFileName, "Cooperative events data caching write error: ", data.Write);
        if (data.Goal != Settings.ExorcismGlobalEventGoal && data.Iteration >= Settings.ExorcismGlobalEventIteration)
        {
            (Settings.ExorcismGlobalEventGoal, Settings.ExorcismGlobalEventIteration) = (data.Goal, data.Iteration);
            StaticData.S.SaveRemoteGameData();
        }

        OnExorcsimGlobalEventDataChanged.TellEach(data);
    }

    private void OnRemoteGameDataChanged(GameDataInfo data)
    {
        if (ExorcsimGlobalEventData == null)
            return;
        ExorcsimGlobalEventData.Goal = data.Settings.ExorcismGlobalEventGoal;
        OnExorcsimGlobalEventDataChanged.TellEach(ExorcsimGlobalEventData);
    }

    private static ExorcsimGlobalEventInfo ReadData(BinaryReader reader)
    {
        var data = new ExorcsimGlobalEventInfo();
        data.Read(reader);
        return data;
    }
}
