using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <summary>
/// Everything the player can do, one file a feature. An operation asks the rules, brings what it knows of the outcome into
/// <see cref="ClientProfile"/> at once, and leaves the rest to the update that follows; a refused one answers false or nothing, and
/// the rules have logged why. Beside the operations stand the formulas and checks that windows ask before they offer one.
/// </summary>
public sealed partial class ClientProfileController
{
    private static readonly LogCat Log = new("Lobby");

    private readonly IRemoteServerConnection remoteConnection;
    private readonly ILocalServerConnection localConnection;

    private CancellationTokenSource? cts;

    public ClientProfileController(IRemoteServerConnection connection, ILocalServerConnection localConnection)
    {
        remoteConnection = connection;
        this.localConnection = localConnection;
        secondsChecks =
        [
            ProcessAutoRestoreResources, CheckEventChanges, CheckAndUpdateLongBonus, CheckAndUpdateShop, CheckAndUpdateIncubation,
            CheckAndUpdateChaosDungeonArenaMode, CheckAndUpdateFreeSearchingAttempts, CheckAndUpdateAdsGift,
        ];
    }

    private static ClientProfile Player => ClientProfile.S;

    private bool HasLobby => remoteConnection.IsConnected;

    /// <summary>Running workers are replaced.</summary>
    public void StartBgWorkers()
    {
        cts?.Cancel();
        cts = new CancellationTokenSource();
        StartSaving(cts.Token);
        StartSearchingDuelists(cts.Token);
    }

    /// <summary>Saves everything, also what waits for the next save, such as when energy began to grow.</summary>
    public void StopBgWorkers()
    {
        cts?.Cancel();
        cts = null;
        SaveProfile(force: true);
    }

    /// <summary>Takes a step a second; a failed one is logged and doesn't keep the next from coming.</summary>
    private static async Task RunEverySecondAsync(string name, Func<Task> step, CancellationToken ct)
    {
        Log.Log(name + " started");
        using var seconds = MainThread.Current.Every(TimeSpan.FromSeconds(1));
        while (!ct.IsCancellationRequested)
        {
            try
            {
                await seconds.WaitForNextTickAsync(ct);
                await step();
            }
            catch (OperationCanceledException) when (ct.IsCancellationRequested)
            {
                break;
            }
            catch (Exception ex)
            {
                Log.LogError(ex);
            }
        }

        Log.Log(name + " stopped");
    }

    /// <summary>A failure is logged, and the answer is no.</summary>
    private static async Task<T?> OrNothingAsync<T>(Func<Task<T>> operation, T? nothing = default)
    {
        try
        {
            return await operation();
        }
        catch (NetworkErrorException)
        {
            // The connection has reported it.
            return nothing;
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
            return nothing;
        }
    }

    private Task<T> AskLobbyAsync<T>(NetOperationRequest request, OperationType opType)
        where T : NetOperationResult =>
        remoteConnection.AskAsync<T>(request, opType, cts?.Token ?? throw new InvalidOperationException("The lobby is asked only while the workers run"));
}
