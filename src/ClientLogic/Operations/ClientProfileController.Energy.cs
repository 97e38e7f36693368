using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Resources that grow by themselves, and the energy that walking takes.</summary>
public sealed partial class ClientProfileController
{
    private Dictionary<ResourceType, RestoreTimeData>? restoreData;

    /// <summary>The time of a pause counts as soon as the pause is over.</summary>
    public void SetRestorePaused(ResourceType resType, bool isPaused) => restoreData?.GetValueOrDefault(resType)?.IsPaused = isPaused;

    public void UnpauseAllResourceRestore() => restoreData?.Values.ForEach(x => x.IsPaused = false);

    /// <summary>Seconds until energy grows again; -1 while that is unknown.</summary>
    public int GetEnergyRestoreTimeSec() =>
        restoreData?.GetValueOrDefault(ResourceType.StoneEnergy) is { } timer ? SecondsUntil(timer.NextRestoreTimeUTC) : -1;

    /// <summary>Seconds until the energy is full; -1 when it is, or while that is unknown.</summary>
    public int GetFullEnergyRestoreTimeSec()
    {
        int amount = Player.GetResource(ResourceType.StoneEnergy);
        if (restoreData?.GetValueOrDefault(ResourceType.StoneEnergy) is not { } timer || amount >= timer.Data.MaxAmount)
            return -1;
        double periods = Math.Ceiling((double)(timer.Data.MaxAmount - amount - timer.Data.RestorationValue) / timer.Data.RestorationValue);
        return SecondsUntil(timer.NextRestoreTimeUTC + (long)periods * timer.PeriodTicks);
    }

    /// <summary>Takes the energy for so many periods of walking; true when that was the last of it.</summary>
    public async Task<bool> SpendMovementPointsAsync(MovementData? movementData, int walkPeriods)
    {
        if (walkPeriods < 1 || StaticData.S.MapLayers[Player.CurrentWorld].EnergyType is not { } energy
            || Player.Items.FindVip(GameplayTime.UtcTicks) != null)
            return false;

        var settings = StaticData.S.RemoteGameData.Settings;
        int cost = walkPeriods * Player.CurrentWorld switch
        {
            MapLayerType.Ground => settings.GroundLayerMovementEnergyCostPerPeriod,
            MapLayerType.StoneWorld => settings.StoneWorldLayerMovementEnergyCostPerPeriod,
            _ => 0,
        };
        int before = Player.GetResource(energy);
        await ChangeResourceAsync(energy, -cost);
        return before >= 1 && cost >= before;
    }

    /// <summary>Fills the energy up, for nothing or for a video.</summary>
    public async Task<bool> RestoreStoneEnergyAsync(bool rechargeForFree)
    {
        if (StaticData.S.MapLayers[Player.CurrentWorld].EnergyType is not { } energy)
            return false;
        if (!StaticData.S.Resources.TryGetValue(energy, out var data))
        {
            Log.LogError("Can'r get stone energy resource data!");
            return false;
        }

        await ChangeResourceAsync(energy, data.MaxAmount - Player.GetResource(energy));
        if (!rechargeForFree)
            await localConnection.ProcessEnergyRestoreVideoView();
        return true;
    }

    private static int SecondsUntil(long utcTicks) => (int)Math.Max(0, GameplayTime.SecondsUntil(utcTicks));

    private Task ChangeResourceAsync(ResourceType type, int delta) =>
        localConnection.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [new ResourceChangeDelta { Type = type, Delta = delta }] });

    private void ProcessAutoRestoreResources(long now)
    {
        List<ResourceChangeDelta>? changes = null;
        restoreData ??= StartRestoring(now, changes = []);
        foreach (var timer in restoreData.Values)
        {
            if (!timer.IsPaused && timer.Restore(Player.GetResource(timer.Data.Type), now) is { } delta)
                (changes ??= []).Add(timer.ToChange(delta));
        }

        if (changes is { Count: > 0 })
            localConnection.ChangeResourcesAsync(new ChangeResourcesReq { Changes = changes }).RunInParrallel(configureAwait: true);
    }

    /// <summary>A resource that has never grown begins now.</summary>
    private static Dictionary<ResourceType, RestoreTimeData> StartRestoring(long now, List<ResourceChangeDelta> changes)
    {
        var timers = new Dictionary<ResourceType, RestoreTimeData>();
        foreach (var data in StaticData.S.Resources.Values.Where(x => x.Restorable))
        {
            long? stored = Player.Progress.GetLastRestoreTimeUTC(data.Type);
            var timer = new RestoreTimeData(data, stored ?? now);
            timers.Add(data.Type, timer);
            if (stored == null)
                changes.Add(timer.ToChange(0));
        }

        return timers;
    }

    private sealed class RestoreTimeData(ResourceData data, long lastRestoreTimeUTC)
    {
        // At its maximum the resource rests; the next period begins when some of it is gone.
        private bool isStopped;

        public ResourceData Data => data;

        public bool IsPaused { get; set; }

        public long PeriodTicks => data.RestorationPeriodMinutes * TimeSpan.TicksPerMinute;

        public long NextRestoreTimeUTC => lastRestoreTimeUTC + PeriodTicks;

        public ResourceChangeDelta ToChange(int delta) =>
            new() { Type = data.Type, Delta = delta, LastRestoreTimeUTC = lastRestoreTimeUTC };

        /// <summary>What has grown since the last time; nothing when the rules need not know.</summary>
        public int? Restore(int amount, long now)
        {
            bool isLimited = data.MaxAmount >= 1;
            bool wasStopped = isStopped;
            isStopped = isLimited && amount >= data.MaxAmount;
            if (isStopped)
                return null;

            // The device's clock may have been put back since.
            if (wasStopped || lastRestoreTimeUTC > now)
            {
                lastRestoreTimeUTC = now;
                return 0;
            }

            long minutes = (now - lastRestoreTimeUTC) / TimeSpan.TicksPerMinute;
            if (minutes < data.RestorationPeriodMinutes)
                return null;
            lastRestoreTimeUTC += minutes * TimeSpan.TicksPerMinute;
            long delta = data.RestorationValue * (minutes / data.RestorationPeriodMinutes);
            delta = Math.Min(delta, isLimited ? data.MaxAmount - amount : int.MaxValue);
            return delta >= 1 ? (int)delta : null;
        }
    }
}
