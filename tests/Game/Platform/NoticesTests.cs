using GameTests.Map;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Platform;

public class NoticesTests
{
    [Fact]
    public void A_player_hears_that_his_energy_is_full_unless_he_comes_back_before() => MapGame.Run(map =>
    {
        var notices = map.Stage.Host.Notices;
        var minute = TimeSpan.FromMinutes(1);
        map.Change(ResourceType.StoneEnergy, -300);
        map.Stage.Minimise(TimeToFull() - minute);
        map.Stage.Seconds(70);
        Assert.Empty(notices);

        map.Change(ResourceType.StoneEnergy, -300);
        map.Stage.Minimise(TimeToFull() + minute);
        Assert.Equal([("RuvAzor", Localizer.Get(LocKeys.localPushesEnergyRestorePush))], notices);

        static TimeSpan TimeToFull() => TimeSpan.FromSeconds(Client.S.Profile.GetFullEnergyRestoreTimeSec());
    });

    [Fact]
    public void What_was_due_while_the_computer_slept_is_told_when_it_wakes() => MapGame.Run(map =>
    {
        map.Change(ResourceType.StoneEnergy, -300);
        using var night = map.Clock.CreateTimer(_ => map.Clock.Sleep(TimeSpan.FromHours(8)), null, TimeSpan.FromSeconds(1), Timeout.InfiniteTimeSpan);
        map.Stage.Minimise(TimeSpan.FromMinutes(1.1));
        Assert.Single(map.Stage.Host.Notices);
    });

    /// <summary>Minimised on a Monday at noon.</summary>
    [Fact]
    public void Who_stays_away_hears_of_events_and_gifts_and_that_he_is_missed() => MapGame.Run(map =>
    {
        map.Stage.Minimise(TimeSpan.FromDays(8));
        string gift = Localizer.Get(LocKeys.localPushesAdsGiftPush);
        Assert.Equal([Event(0), Absence(1), Event(1), Absence(3), gift, Absence(7)], map.Stage.Host.Notices.Select(x => x.Text));

        static string Event(int index) => Localizer.Get(LocKeys.localPushesGatheringEvent, LocTag.Name.To(StaticData.S.GatheringEvents[index].LocName));
        static string Absence(int day) => Localizer.Get(new LocKey($"LocalPushes/AbsencePush/{day}"));
    });

    /// <summary>Wherever the player lives.</summary>
    [Theory, InlineData(-4), InlineData(2), InlineData(9)]
    public void An_offer_that_ends_is_told_before(int hoursFromGreenwich) => MapGame.Run(map =>
    {
        map.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(hoursFromGreenwich), null, null);
        var pack = StaticData.S.RemoteGameData.BonusPacks.First(x => x.AvailableToPlayer && x.LinkedEventId == 0 && x.ActiveTimeTicks > 0);
        pack.ActiveTimeSeconds = 78 * 60 * 60;
        StaticData.S.RemoteGameData.GameEvents.Clear();
        ClientProfile.S.Shop.ShopItems.Add(new ShopItemInfo { DataRef = pack.DataId, ActivationTimeUTC = GameplayTime.UtcTicks });
        map.Stage.Minimise(TimeSpan.FromTicks(pack.ActiveTimeTicks));
        Assert.Contains(
            Localizer.Get(LocKeys.localPushesStarterPack, LocTag.Name.To(pack.GetTitle(Localizer.Lang))), map.Stage.Host.Notices.Select(x => x.Text));
    });
}
