using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

/// <summary>
/// The rules of the game. Every operation looks up <see cref="StaticData"/>, checks, changes <see cref="ServerProfile"/> and
/// <see cref="ServerMap"/> in place, marks the profile unsaved and announces the changed parts. A refused one logs why and changes nothing.
/// <para>
/// One folder a feature, with its part of this class, of <see cref="ILocalServerConnection"/> and its helper types; fields that only one
/// feature needs stand in its own part, with their initial values:
/// Session (install, save, small facts about the player), Bonuses, Adverts, Cheats, Quads (generation, groups, points of interest, the map's
/// worker and layers), Enemies, Contracts, Teams, Battles (begin, completion, arenas, duels, bosses, mine shafts), Campaigns, ChaosDungeon,
/// Rewards (application, level-up), Shop (purchase, activation, refresh), Chests, Events, Leaderboards, Catching, Upgrades, Consumables,
/// Pets (characters, incubation).
/// </para>
/// </summary>
public sealed partial class ServerProfileController : ILocalServerConnection
{
    private static readonly LogCat Log = new("Server");

    private readonly GameplayLogic gameplayLogic = new();

    /// <summary>Every random choice of the rules.</summary>
    private readonly Random rnd = MainThread.Current.Luck.NewRandom();

    private CancellationTokenSource? ctsGroups;

    public IGameplayLogic GameplayLogic => gameplayLogic;

    public ILogicConditionCtx ConditionCtx => gameplayLogic;

    public void StartBgWorkers()
    {
        StopBgWorkers();
        ctsGroups = new CancellationTokenSource();

        // One line a worker, each in its feature's folder.
        GroupsBackgroundWorkerAsync(ctsGroups.Token).RunInParrallel(configureAwait: true);
        QuestsBackgroundWorkerAsync(ctsGroups.Token).RunInParrallel(configureAwait: true);
        CampaignBackgroundWorkerAsync(ctsGroups.Token).RunInParrallel(configureAwait: true);
    }

    public void StopBgWorkers()
    {
        ctsGroups?.Cancel();
        ctsGroups = null;
    }

    /// <summary>Tells the client which parts of the profile have changed; the parts travel as they are, not as copies.</summary>
    private static Task SendProfileChangesAsync(ProfileUpdateFlags parts) =>
        parts == ProfileUpdateFlags.None
            ? Task.CompletedTask
            : Server.S.QueueGameEventAsync(new ProfileUpdatedEvent { Profile = ServerProfile.S.ExportClientProfile(parts) });

    /// <summary>How every operation ends that has changed the profile.</summary>
    private static Task SaveAndSendProfileChangesAsync(ProfileUpdateFlags parts)
    {
        if (parts != ProfileUpdateFlags.None)
            ServerProfile.S.HasUnsavedChanges = true;
        return SendProfileChangesAsync(parts);
    }

    /// <summary>How every operation ends that has changed the map.</summary>
    private static void SaveAndSendMapChanges()
    {
        ServerMap.S.HasUnsavedChanges = true;
        Server.S.ProcessGameEvent(new MapQuadsUpdatedEvent());
    }

    /// <summary>How an operation is refused: the reason goes to the log, the answer is false or nothing.</summary>
    private static T? Refuse<T>(string reason) => Refuse<T?>(reason, default);

    private static T Refuse<T>(string reason, T answer)
    {
        Log.LogError(reason);
        return answer;
    }
}
