using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private static readonly TimeSpan GroupsTick = TimeSpan.FromSeconds(1);

    private static readonly TimeSpan OldWorkersEnd = TimeSpan.FromMilliseconds(500);

    /// <summary>In seconds of play.</summary>
    private const float NearCheckPeriod = 2;

    /// <summary>Whether groups around the player come and go already: they wait until the player has settled.</summary>
    private bool nearGroupsUpdateEnabled;

    private static float GameTime => Server.S.SystemData.GameTime;

    public async Task ChangeMapLayerAsync(MapLayerType layer)
    {
        if (layer == ServerMap.S.CurrentLayer)
            return;
        StopBgWorkers();
        await MainThread.Current.Delay(OldWorkersEnd);
        ServerMap.S.SetLayer(layer);
        StartBgWorkers();
    }

    /// <summary>Keeps the map around the player changing as long as the game is played.</summary>
    private async Task GroupsBackgroundWorkerAsync(CancellationToken cancel)
    {
        Log.Log("GroupsBackgroundWorkerAsync Started");
        try
        {
            await KeepMapChangingAsync(cancel);
        }
        finally
        {
            nearGroupsUpdateEnabled = false;
            Log.Log("GroupsBackgroundWorkerAsync Stopped");
        }
    }

    private async Task KeepMapChangingAsync(CancellationToken cancel)
    {
        float settledFrom = GameTime;
        float lastNearCheck = 0;
        long lastUpdate = 0;
        nearGroupsUpdateEnabled = false;
        using var ticks = MainThread.Current.Every(GroupsTick);
        for (; !cancel.IsCancellationRequested; await ticks.WaitForNextTickAsync(cancel))
        {
            if (ServerProfile.S.Tutorial.IsTutorialActive || !Server.S.ApplicationActive || Server.S.SystemData.IsBattleRunning)
            {
                settledFrom = GameTime;
                continue;
            }

            var settings = StaticData.S.Settings;
            nearGroupsUpdateEnabled |= GameTime - settledFrom > settings.MapGroupsNearTimeoutSec;

            // The device's clock may have been set back since.
            bool isDue = Math.Abs(GameplayTime.UtcTicks - lastUpdate) >= settings.MapGroupsUpdateFreqSec * TimeSpan.TicksPerSecond;
            if (!isDue && nearGroupsUpdateEnabled && GameTime - lastNearCheck >= NearCheckPeriod)
            {
                lastNearCheck = GameTime;
                isDue = HasPlayerLeftNearGroups();
            }

            if (!isDue)
                continue;
            lastNearCheck = GameTime;
            lastUpdate = GameplayTime.UtcTicks;
            try
            {
                await UpdateMapAsync();
            }
            catch (Exception ex)
            {
                Log.LogError("Error in GroupsBackgroundWorkerAsync");
                Log.LogError(ex);
            }
        }
    }

    private static bool HasPlayerLeftNearGroups()
    {
        if (ServerProfile.S.LastKnownPosition is not { } position)
            return false;
        foreach (var quad in ServerMap.S.AllQuads)
        {
            foreach (var group in quad.Dynamic.Groups)
            {
                if (group.GenerationType == GroupGenerationType.NearPlayer
                    && group.SpawnPosition.DistanceTo(position) < StaticData.S.Settings.NearGroupMaxDistance)
                    return false;
            }
        }

        return true;
    }

    private async Task UpdateMapAsync()
    {
        var map = ServerMap.S;
        bool hasChanged = UpdateAllGroups(map.AllQuads);
        foreach (var quad in map.AllQuads)
            hasChanged |= UpdatePointsOfInterestForQuad(quad, Server.S.SystemData.GetPointsOfIterestForQuad(quad.Position));

        long now = GameplayTime.UtcTicks;
        hasChanged |= map.GlobalCreatures.RemoveAll(x => x.DestroyTimeUTC > 0 && x.DestroyTimeUTC <= now) > 0;
        var changes = ProfileUpdateFlags.None;
        foreach (var item in ServerProfile.S.Items.ActiveItems)
        {
            changes |= UpdateItemCreatures(item, out bool hasAttracted);
            hasChanged |= hasAttracted;
        }

        if (hasChanged)
            SaveAndSendMapChanges();
        await SaveAndSendProfileChangesAsync(changes);
    }
}
