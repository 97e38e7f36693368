using OrvikClient.Arena;
using OrvikClient.Battle;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace OrvikClient.App;

/// <content>An amulet calls the guardian of an event that is running now.</content>
public sealed partial class StateManager
{
    private const int TeamSize = 3;

    /// <summary>Shows the guardian, has the player choose his team, and leads to the battle. Whoever turns back from his team sees the guardian again.</summary>
    public async Task BeginBattleFromConsumableItemAsync(ConsumableItemData? item)
    {
        if (ClientProfile.S.Collection.Creatures.Count(x => x.CollectionState == CreatureCollectionState.Collected) < TeamSize)
        {
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.warningAmuletLocked, LocKeys.ui_btClose);
            TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Creatures);
            return;
        }

        if (FindGuardian(item) is not var (data, guardian) || FindEvent(item!) is not { } running)
            return;
        BattleDesc? battle = null;
        while (battle == null)
        {
            var team = GameManager.S.BattleBalancer.GenerateBattleCreatures(data, out float power);
            if (!await ShowGuardianAsync(team, guardian, running))
                return;
            if (await TeamEditingWindow.AskForTeamAsync(BattleType.Amulet, TeamEditingWindow.WindowType.Amulet, power))
                battle = GameManager.S.BattleBalancer.GenerateEventBattleDesc(data);
        }

        AnalyticsController.TrackEvent(
            MetricaKeys.activatedConsumableItem,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.consumableItemType, item!.Resource));
        await SwitchToBattleAsync(battle);
    }

    /// <summary>True when the player wants to fight.</summary>
    private static async Task<bool> ShowGuardianAsync(BattleCreatureDesc[] team, CreatureData guardian, GatheringEventData running)
    {
        bool isAccepted = false;
        await WindowManager.S.PushModalWindowAsync<BattleEnemyTeamWindow>(new BattleEnemyTeamWindow.WindowArgs
        {
            EnemyCreatures = team,
            LocTitle = running.LocName,
            LocDesc = running.LocBattle,
            LocEnemyName = guardian.LocName,
            Rewards = guardian.RewardsForBattle?.ItemsList ?? [],
            OnContinueAction = () => isAccepted = true,
        });
        return isAccepted;
    }

    /// <summary>The first battle whose conditions hold, and who leads the other side.</summary>
    private static (GatheringBattleData Data, CreatureData Guardian)? FindGuardian(ConsumableItemData? item)
    {
        if (item == null)
            Log.LogError("Item not found");
        else if (item.Get<AmuletItemData>() is not { Items: { Length: > 0 } battles })
            Log.LogError("Battle data array not found");
        else if (Array.Find(battles, x => x.IsTrue(Server.S.ConditionCtx)) is not { } data)
            Log.LogError("Battle data not found");
        else if (data.Boss == null || !StaticData.S.Creatures.TryGetValue(data.Boss.DataRef, out var guardian))
            Log.LogError("Boss data not found");
        else
            return (data, guardian);
        return null;
    }

    private static GatheringEventData? FindEvent(ConsumableItemData item)
    {
        if (GlobalSettings.S.LoadParameters(item.Resource)?.Data is not { } resource)
            Log.LogError("Resource data not found");
        else if (resource.EventDataRefs.Length == 0)
            Log.LogError("Events DataId not found");
        else if (Server.S.Logic.GetActiveEvents(allowExpiredCoopEvents: false).Find(x => resource.EventDataRefs.Contains(x.EventDataRef)) is not { } active)
            Log.LogError("Active event not found");
        else if (StaticData.S.GatheringEvents.Find(active.EventDataRef) is not { } running)
            Log.LogError("Event data not found");
        else
            return running;
        return null;
    }
}
