using System.Globalization;
using System.Text;
using LibCore.Running;
using Newtonsoft.Json;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Play;

public class WeekTests
{
    private static readonly string[] DeedsOfAWeek =
    [
        "DailyBonus", "CatchDefault", "CatchPowerMeter", "Chest", "Find", "Upgrade", "Ability", "Star", "Team", "Arena", "Gladiator", "Boss",
        "MineShaft", "MineShaftReward", "MissionBattle", "MissionCatch", "MissionChest", "Quest", "Contract", "Event", "BuyConsumables", "Video",
        "Search", "PlaceChest", "PlaceFind", "PlaceCatch", "PlaceBoss", "Walk",
    ];

    /// <summary>A whole week by nothing but the client. Whatever the log calls an error fails the test.</summary>
    [Fact]
    public void A_player_comes_back_every_day_and_finds_all_of_it() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        var deeds = new List<string>();
        string left = "";
        for (int day = 0; day < 7; day++)
        {
            using (var client = await TestClient.StartAsync(game, device))
            {
                var robot = new Robot(client, new Skill(), deeds);
                if (day == 0)
                    await robot.TakeFirstStepsAsync();
                else
                    Assert.Equal(left, WriteBelongings());
                PutPlacesOnMap(device);
                await new Collector(client, robot).PlayAsync(rounds: 10);

                Assert.Equal(Write(ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All)), WriteCopy());
                left = WriteBelongings();
            }

            await MainThread.Current.Delay(TimeSpan.FromDays(1));
        }

        Assert.Empty(DeedsOfAWeek.Except(deeds.CountBy(x => x).Where(x => x.Value >= 3).Select(x => x.Key)));
    });

    /// <summary>All that comes again after a while has come in the wrong year, and still comes again within two days.</summary>
    [Fact]
    public void A_day_with_a_wrong_date_takes_no_other_day_away() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        var deeds = new List<string>();
        await PlayAsync(isFirst: true);
        GameplayTime.SetDebugOverrideTime(GameplayTime.UtcTicks + (2 * 365 * TimeSpan.TicksPerDay));
        await PlayAsync();
        GameplayTime.CancelDebugOverrideTime();

        using (await TestClient.StartAsync(game, device))
            Assert.Empty(FindLaterThan(TimeSpan.FromDays(4)));
        await MainThread.Current.Delay(TimeSpan.FromDays(2));
        deeds.Clear();
        await PlayAsync();
        string[] daily = ["DailyBonus", "BuyConsumables", "Quest", "AdsPrize", "AdsGift", "Search", "PlaceChest", "PlaceFind", "MineShaftReward"];
        Assert.Empty(daily.Except(deeds));

        async Task PlayAsync(bool isFirst = false)
        {
            using var client = await TestClient.StartAsync(game, device);
            var robot = new Robot(client, new Skill(), deeds);
            if (isFirst)
            {
                await robot.TakeFirstStepsAsync();
                await client.Server.Rules.CheatAsync("change-resources", "Exp,20000");
            }

            PutPlacesOnMap(device);
            await new Collector(client, robot).PlayAsync(rounds: 10);
        }
    });

    /// <summary>The stored times that lie ahead, but for the ends of what the player has for a time.</summary>
    private static IEnumerable<string> FindLaterThan(TimeSpan time)
    {
        long latest = GameplayTime.UtcTicks + time.Ticks;
        var profile = ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All);
        foreach (var owned in profile.Items!.ActiveItems.Where(x => !x.IsInfiniteDuration))
            (owned.StartActionTimeUTC, owned.EndActionTimeUTC, owned.CatchBait) = (0, 0, null);
        profile.Contracts!.Contracts.Clear();
        string map = Write(Server.S.Map.GetMineShaftStates(), Server.S.Map.AllQuads.SelectMany(x => x.Dynamic.PointsOfInterest));
        return $"{Write(profile)}\n{map}".Split('\n').Where(
            x => long.TryParse(x.Split(':')[^1].Trim(' ', ','), CultureInfo.InvariantCulture, out long ticks) && ticks > latest);
    }

    private static string WriteBelongings()
    {
        var me = ClientProfile.S;
        return Write(
            me.PlayerId, me.Progress.Level, me.Progress.Resources, me.Collection.BattleTeam, me.Collection.Creatures.Select(x => x.ToString()),
            me.Collection.Pets, me.Contracts);
    }

    private static string WriteCopy()
    {
        var copy = ClientProfile.S;
        return Write(new ProfileFullInfo
        {
            Base = copy.Base,
            Progress = copy.Progress,
            Collection = copy.Collection,
            Items = copy.Items,
            Shop = copy.Shop,
            Quests = copy.Quests,
            Contracts = copy.Contracts,
            Campaign = copy.Campaign,
            Tutorial = copy.Tutorial,
            Arena = copy.Arena,
        });
    }

    /// <summary>The times of the last save and of the last growth change without a word; they come with the next update.</summary>
    private static string Write(params object[] parts) => string.Join('\n', Encoding.UTF8
        .GetString(ProfilePackedDataHelper.ToText(parts, Formatting.Indented))
        .Split('\n')
        .Where(x => !x.Contains("\"UpdateTimeUTC") && !x.Contains("\"LastRestoreTimeUTC")));

    /// <summary>One place of each kind lies about.</summary>
    private static void PutPlacesOnMap(MemorySystemData device)
    {
        var quad = Server.S.Map.AllQuads[0];
        var kinds = StaticData.S.MapPointsOfInterest
            .Where(x => x.Value.AvailableToPlayer && x.Value.IsVisibleByLevel(ClientProfile.S.Progress.Level))
            .DistinctBy(x => x.Value.LogicalType);
        device.PointsOfInterest[quad.Position] =
        [
            .. kinds.Select((x, i) => new MapPointOfInterestGeoData(
                x.Key, x.Key, x.Value, quad.Position, (quad.Position.ToVector2() + new Position2(60 * i - 90, 0)).ToGlobal())),
        ];
    }
}
