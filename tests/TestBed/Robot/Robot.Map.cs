using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

// What stands on the map.
public sealed partial class Robot
{
    /// <summary>Whether the robot has what the catch takes.</summary>
    public static bool CanCatch(IVisualMapItem creature) =>
        TypeOf(creature) is not (CatchType.Exorcism or CatchType.ExorcismGlobalEvent) || Me.GetResource(ResourceType.ExorcismAmulet) > 0;

    public async Task CatchAsync(IVisualMapItem creature)
    {
        var species = StaticData.S.Creatures[creature.DataRef];
        await Game.ViewCreatureAsync(species.DataId);
        var played = skill.Catch(species, TypeOf(creature), AvatarChance(creature, species));
        DebugEx.Assert(await Game.MapCreatureCatchBeginAsync(species.DataId, played.Type, creature.ToDesc()));
        const ConsumableItemType amulet = ConsumableItemType.CatchIncreasedTime;
        if (played.Type is CatchType.Default or CatchType.PowerMeter
            && Me.Items.ActiveItems.Exists(x => x is { Type: amulet, ActivationsBased.RemainingActivationsCount: > 0 }))
            await Game.ReduceConsumableItemActivationsCountAsync(amulet);
        await client.Pass(played.Time);
        var rewards = await Game.CreatureCatchCompletedAsync(
            species.DataId, played.Type, Bombs(played.Bombs), played.IsWon, ModeOf(creature), isPOICapture: false);
        if (played.IsWon)
            Done(rewards, "Catch" + played.Type);
        await client.HearAllAsync();
        if (played.IsWon)
            await DoubleAsync(rewards, isCatch: true);
    }

    public async Task OpenAsync(MapChestInfo chest)
    {
        var rewards = await Game.OpenChestAsync(chest);
        Done(rewards, "Chest");
        await client.HearAllAsync();
        await DoubleAsync(rewards, isCatch: false);
    }

    public async Task PickUpAsync(MapClickableItemInfo item)
    {
        Done(await Game.ObtainClickableItemAsync(item), "Find");
        await client.HearAllAsync();
    }

    public async Task VisitAsync(MapPointOfInterestInfo place)
    {
        var data = StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true)!;
        switch (data.LogicalType)
        {
            case PointOfInterestLogicalType.Chest:
                Done(await Game.OpenPointOfInterestChestAsync(place), "PlaceChest");
                break;
            case PointOfInterestLogicalType.ClickableItem:
                Done(await Game.ObtainPointOfInterestClickableItemAsync(place), "PlaceFind");
                break;
            case PointOfInterestLogicalType.BossBattle:
                var boss = new MapBossInfo { DataRef = data.EntityId };
                Game.UpdateBossTeam(boss);
                await FightAsync(
                    BattleType.PointOfInterestBossBattle, "PlaceBoss", PowerOf(boss.BossTeamGeneratedData),
                    isWin => Game.PointOfInterestBossBattleCompletedAsync(isWin, place.Type, place.ToDesc()));
                break;
            case PointOfInterestLogicalType.CreatureCapture:
                var played = skill.Catch(StaticData.S.Creatures[data.EntityId], CatchType.PointOfInterestCapture, avatarChance: 0);
                await client.Pass(played.Time);
                var rewards = await Game.CreatureCatchCompletedAsync(
                    data.EntityId, played.Type, Bombs(played.Bombs), played.IsWon, MapCreatureMode.Default, isPOICapture: true);
                if (!played.IsWon)
                    break;
                Done(rewards, "PlaceCatch");
                Game.ProcessPointOfInterestCreatureCaptureSuccess(place.ToDesc());
                break;
        }

        await client.HearAllAsync();
    }

    public async Task TakeContractAsync(MapContractGiverInfo giver)
    {
        Done(await Game.TakeContract(giver.ToDesc()), "TakeContract");
        await client.HearAllAsync();
    }

    /// <summary>Walks so far towards a place, at the avatar's speed, and keeps the map around it loaded.</summary>
    public async Task WalkAsync(GeoCoordinates place, double metres)
    {
        var device = client.Server.System;
        float speed = Me.CurrentWorld == MapLayerType.Ground ? Game.CalcHumanWorldSpeed() : Game.CalcStoneWorldSpeed();
        for (; metres > 0; metres -= speed)
        {
            var here = device.LastPlayerPosition!.Value.ToVector2();
            var way = place.ToVector2() - here;
            if (way.Length == 0)
                break;
            var position = (here + way.Normalized * Math.Min(way.Length, Math.Min(metres, speed))).ToGlobal();
            device.LastPlayerPosition = position;
            Game.LoadQuadsForLocation(position);
            await Game.SpendMovementPointsAsync(null, 1);
            await client.Pass(TimeSpan.FromSeconds(1));
        }

        await client.HearAllAsync();
        deeds.Add("Walk");
    }

    public async Task ChangeWorldAsync(MapLayerType world)
    {
        await Game.ChangeMapLayerAsync(world);
        Game.LoadQuadsForLocation(client.Server.System.LastPlayerPosition!.Value);
        await client.HearAllAsync();
    }

    private static MapCreatureMode ModeOf(IVisualMapItem creature) => (creature as MapCreatureInfo)?.Mode ?? MapCreatureMode.Default;

    private static CatchType TypeOf(IVisualMapItem creature) => ModeOf(creature) switch
    {
        MapCreatureMode.RescuedCharacter => CatchType.RescuedCharacter,
        MapCreatureMode.Exorcism => CatchType.Exorcism,
        MapCreatureMode.PowerMeter => CatchType.PowerMeter,
        MapCreatureMode.ExorcismGlobalEvent => CatchType.ExorcismGlobalEvent,
        _ => CatchType.Default,
    };

    private static int AvatarChance(IVisualMapItem creature, CreatureData species)
    {
        int level = species.GetAutoCatchingLevel(Me.Collection.GetCreature(species.DataId)?.CaughtByHandCount ?? 0);
        return level == 0 || TypeOf(creature) is CatchType.Exorcism or CatchType.ExorcismGlobalEvent
            ? 0
            : StaticData.S.CreatureRarities[species.Rarity].AutoCatchingProbability[level - 1];
    }

    /// <summary>Those of which there are more.</summary>
    private static ResourceInfo[] Bombs(int count)
    {
        var type = new[] { ResourceType.ExplosionBomb, ResourceType.FreezeBomb }.MaxBy(Me.GetResource);
        count = Math.Min(count, Me.GetResource(type));
        return count == 0 ? [] : [new() { Type = type, Count = count }];
    }
}
