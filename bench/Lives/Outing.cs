using LibCore.Running;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;
using TestBed;

namespace Bench.Lives;

/// <summary>One time of play: the player takes what is near, fights now and then, and spends what he has won.</summary>
internal sealed class Outing
{
    private const double Neighbourhood = 400;
    private const double DeliveryDistance = 250;

    private static readonly TimeSpan TimeForThing = TimeSpan.FromSeconds(8);
    private static readonly TimeSpan TimeForPress = TimeSpan.FromSeconds(4);
    private static readonly TimeSpan ChoresPeriod = TimeSpan.FromMinutes(3);

    private readonly TestClient client;
    private readonly TownDevice device;
    private readonly PlayStyle style;
    private readonly Diary diary;
    private readonly Random luck;
    private readonly Robot robot;
    private readonly Surroundings around;
    private readonly Func<Task<bool>>[] battles;
    private readonly DateTimeOffset start = Now;
    private readonly GeoCoordinates home;
    private TimeSpan fighting;
    private int nextBattle;

    public Outing(TestClient client, TownDevice device, PlayStyle style, Diary diary, HumanSkill skill, Random luck)
    {
        (this.client, this.device, this.style, this.diary, this.luck) = (client, device, style, diary, luck);
        home = device.LastPlayerPosition!.Value;
        robot = new Robot(client, skill, diary.Deeds) { WatchesFilms = style.WatchesFilms };
        around = new Surroundings(device);
        nextBattle = luck.Next(100);
        battles =
        [
            AdventureAsync, robot.FightInArenaAsync, FightBossAsync, robot.FightGladiatorAsync, CaptureMineShaftAsync, robot.FightInArenaAsync,
            robot.FightInChaosDungeonAsync, robot.FightGuardianAsync,
        ];
    }

    private static DateTimeOffset Now => MainThread.Current.Time.GetUtcNow();

    private static ClientProfile Me => ClientProfile.S;

    private TimeSpan Played => Now - start;

    private bool IsOver => Played >= TimeSpan.FromMinutes(style.Minutes);

    public async Task PlayAsync()
    {
        if (!Me.Tutorial.IsTutorialCompleted)
            await robot.TakeFirstStepsAsync();
        diary.Look(Played);
        var lastChores = TimeSpan.Zero;
        await DoChoresAsync();
        while (!IsOver)
        {
            await ChooseWorldAsync();
            var begin = Now;
            if (fighting < Played * style.Battles && await FightAsync())
                fighting += Now - begin;
            else
                await WanderAsync();
            diary.Look(Played);
            if (Played - lastChores < ChoresPeriod)
                continue;
            lastChores = Played;
            await DoChoresAsync();
        }

        await DoChoresAsync();
        await robot.ChangeWorldAsync(MapLayerType.Ground);
    }

    /// <summary>Whatever needs no way; every press takes a moment.</summary>
    private async Task DoChoresAsync()
    {
        int before = diary.Deeds.Count;
        await robot.TakeBonusesAsync();
        await robot.TakeFilmOffersAsync();
        await robot.FinishWorkAsync();
        await robot.ClaimMineShaftsAsync();
        await robot.HatchAsync();
        await robot.GrowAsync();
        await robot.ShopAsync();
        await robot.UseItemsAsync();
        await client.Pass(TimeForPress * (diary.Deeds.Count - before));
        diary.Look(Played);
    }

    /// <summary>The second half belongs to the other world, as long as the energy lasts.</summary>
    private async Task ChooseWorldAsync()
    {
        bool isOpen = new IsStoneWorldOpenCondition().IsTrue(Server.S.ConditionCtx);
        bool isWanted = isOpen && Played.TotalMinutes > style.Minutes / 2.0 && Me.GetResource(ResourceType.StoneEnergy) > 100;
        var world = isWanted ? MapLayerType.StoneWorld : MapLayerType.Ground;
        if (Me.CurrentWorld == world)
            return;
        await robot.ChangeWorldAsync(world);
        await client.Pass(TimeForThing);
        if (isWanted)
            diary.Deeds.Add("StoneWorld");
    }

    private async Task<bool> FightAsync()
    {
        for (int i = 0; i < battles.Length; i++)
        {
            if (await battles[nextBattle++ % battles.Length]())
            {
                await client.Pass(TimeForThing);
                return true;
            }
        }

        return false;
    }

    private async Task<bool> AdventureAsync()
    {
        foreach (var campaign in Me.Campaign.Campaigns)
        {
            if (await robot.AdventureAsync(campaign))
                return true;
        }

        return false;
    }

    private async Task<bool> FightBossAsync() =>
        around.FindNearest(x => x.Bosses) is var (boss, place) && await GoAsync(place) && await robot.FightBossAsync(boss);

    private async Task<bool> CaptureMineShaftAsync() =>
        around.FindNearest(x => x.MineShafts.Where(y => y.State == MineShaftStates.Protected)) is var (mineShaft, place)
        && await GoAsync(place) && await robot.CaptureAsync(mineShaft);

    private async Task WanderAsync()
    {
        ContractTypes? contract = Me.Contracts.Contracts is [var held, ..] ? StaticData.S.ContractTemplates[held.TemplateDataRef].Type : null;
        if (contract == ContractTypes.Delivery)
        {
            await WalkAroundAsync(DeliveryDistance);
            await robot.DeliverAsync();
        }
        else if (FindGoals(contract).Where(x => x.Way < Surroundings.Sight).MinBy(x => x.Way) is { } next)
        {
            await GoAsync(next.Place);
            await next.TakeAsync();
            await client.Pass(TimeForThing);
        }
        else
        {
            await WalkAroundAsync(Surroundings.Sight);
        }
    }

    private IEnumerable<Goal> FindGoals(ContractTypes? contract)
    {
        foreach (var (creature, place) in Surroundings.Find(x => x.Creatures.Where(Robot.CanCatch)))
            yield return At(place, () => robot.CatchAsync(creature), isWanted: IsNew(creature));
        foreach (var guest in Server.S.Map.GlobalCreatures)
            yield return At(guest.Position.ToVector2(), () => robot.CatchAsync(guest));
        foreach (var (chest, place) in Surroundings.Find(x => x.Chests.Where(y => !y.IsOpened)))
            yield return At(place, () => robot.OpenAsync(chest), isWanted: contract == ContractTypes.ChestOpening);
        foreach (var (item, place) in Surroundings.Find(x => x.ClickableItems.Where(y => !y.IsObtained)))
            yield return At(place, () => IsThere(item) ? robot.PickUpAsync(item) : Task.CompletedTask);
        foreach (var (poi, place) in Surroundings.Find(x => x.PointsOfInterest.Where(IsReady)))
            yield return At(place, () => robot.VisitAsync(poi), isWanted: contract == ContractTypes.POIInteraction);
        if (contract != null)
            yield break;
        foreach (var (giver, place) in Surroundings.Find(x => x.ContractGivers.Where(y => y.ContractTemplateDataRef > 0)))
            yield return At(place, () => IsThere(giver) ? robot.TakeContractAsync(giver) : Task.CompletedTask, isWanted: true);
    }

    /// <summary>Some leave while the player is on his way.</summary>
    private static bool IsThere(MapContractGiverInfo giver) => Surroundings.Find(x => x.ContractGivers.Where(y => y.Id == giver.Id)).Any();

    private static bool IsThere(MapClickableItemInfo item) => Surroundings.Find(x => x.ClickableItems.Where(y => y.Id == item.Id)).Any();

    /// <summary>For what he wants most the player makes a detour.</summary>
    private Goal At(Position2 place, Func<Task> takeAsync, bool isWanted = false) =>
        new(around.DistanceTo(place) * (isWanted ? 0.3 : 1), place, takeAsync);

    /// <summary>Nothing is left here, or somebody waits elsewhere. The way leads somewhere around the home.</summary>
    private async Task WalkAroundAsync(double metres)
    {
        var direction = Position2.axisX.GetRotatedDeg(luck.Next(360));
        await robot.WalkAsync((home.ToVector2() + direction * Neighbourhood).ToGlobal(), metres);
        await device.LookAroundAsync();
    }

    /// <summary>Until the place is within reach.</summary>
    private async Task<bool> GoAsync(Position2 place)
    {
        double way = around.DistanceTo(place) - client.Profile.CalcCatchingDistance();
        if (way > 0)
            await robot.WalkAsync(place.ToGlobal(), way);
        return true;
    }

    private static bool IsNew(MapCreatureInfo creature) =>
        Me.Collection.GetCreature(creature.DataRef) is not { CollectionState: CreatureCollectionState.Collected };

    private static bool IsReady(MapPointOfInterestInfo place) =>
        place.CooldownEndTimeUTC <= GameplayTime.UtcTicks
        && StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true)!.MapLayerRefs.Contains(Me.CurrentWorld);

    /// <param name="Way">Metres, fewer for what the player wants most.</param>
    /// <param name="Place">Where it stands.</param>
    /// <param name="TakeAsync">What to do there.</param>
    private sealed record Goal(double Way, Position2 Place, Func<Task> TakeAsync);
}
