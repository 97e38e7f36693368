/*
 * Checks how the client counts seconds, survives failing listeners, and passes the server's events
 * on to its own. Each test runs inside TestClient.Run, records what the events report, and drives
 * the client by hand with Update or ProcessNextEvent. The order of the records is therefore
 * exactly the order in which the client raised the events.
 */
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Events;

public class GameEventsTests
{
    [Fact]
    public void A_second_passes_by_the_frames_and_a_long_pause_is_one_tick() => TestClient.Run(_ =>
    {
        var ticks = new List<float>();
        float now = 0;
        Client.S.GameEvents.OnSecondsTick += () => ticks.Add(now);
        // A second counts from the last tick, not from whole numbers: after 2.7 the time 3.6 is
        // too early and 3.7 is due. The leap to 100 gives one tick, not 96.
        foreach (float time in new[] { 0, 0.5f, 1, 1.6f, 2.7f, 3.6f, 3.7f, 100, 100.1f })
        {
            now = time;
            Client.S.Update(time);
        }

        Assert.Equal([0, 1, 2.7f, 3.7f, 100], ticks);
    });

    [Fact]
    public void A_second_that_goes_wrong_in_one_place_goes_on_in_the_others() => TestClient.Run(client =>
    {
        client.Rules.Failing.Add("CheckEventsAsync");
        int seen = 0;
        Client.S.GameEvents.OnSecondsTick += () => throw new InvalidOperationException("a view fails");
        // This listener comes after the one that throws, so an ordinary call of the event would
        // never reach it.
        Client.S.GameEvents.OnSecondsTick += () => seen++;
        Client.S.Update(0);
        Assert.Equal(1, seen);
        client.Server.Game.Log.ExpectError("a view fails");
        client.Server.Game.Log.ExpectError("CheckEventsAsync fails");
        Assert.Contains("CheckAndUpdateShopItemsAsync", client.Rules.Calls.Select(x => x.Operation));
    });

    [Fact]
    public void New_amounts_are_shown_one_frame_before_the_update_that_carries_them() => TestClient.Run(_ =>
    {
        var queue = Client.S.GameEventQueue;
        var heard = new List<string>();
        Client.S.GameEvents.OnResourcesChanged += x => heard.Add(string.Join(',', x.AsEnumerable()));
        Client.S.GameEvents.OnProfileUpdated += x => heard.Add($"{x}");
        int before = ClientProfile.S.GetResource(ResourceType.SoftCurrency);
        ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, 50);

        // Both updates are exported after the change and carry the same new amount, so the amounts
        // may be announced only once.
        for (int i = 0; i < 2; i++)
            queue.AddEvent(Progress());
        Assert.Empty(heard);
        queue.ProcessNextEvent();
        // The first call announces the amounts, and the client's profile holds them already, but
        // the update itself is still to come.
        Assert.Equal([$"[SoftCurrency {before}->{before + 50}]"], heard);
        Assert.Equal(before + 50, ClientProfile.S.GetResource(ResourceType.SoftCurrency));
        while (queue.ProcessNextEvent())
            ;
        Assert.Equal([$"[SoftCurrency {before}->{before + 50}]", "Progress", "Progress"], heard);
    });

    [Fact]
    public void Events_wait_their_turn_but_the_map_does_not() => TestClient.Run(_ =>
    {
        var queue = Client.S.GameEventQueue;
        var rules = new ServerLocalConnection();
        var heard = new List<string>();
        Client.S.GameEvents.OnProfileUpdated += _ => heard.Add("profile");
        Client.S.GameEvents.OnPlayerLevelUp += _ => heard.Add("level");
        Client.S.GameEvents.OnMapUpdated += _ => heard.Add("map");

        rules.QueueGameEventAsync(new ProfileUpdatedEvent());
        rules.QueueGameEventAsync(new PlayerLevelUpEvent());
        rules.ProcessGameEvent(new MapQuadsUpdatedEvent());
        // The level-up counts as next although a profile update was queued before it. Even so, the
        // filtered call returns false and doesn't let the level-up overtake the update.
        Assert.True(queue.NextEventTypeIs<PlayerLevelUpEvent>());
        Assert.False(queue.ProcessNextEvent(x => x is PlayerLevelUpEvent));
        while (queue.ProcessNextEvent())
            ;
        Assert.Equal(["map", "profile", "level"], heard);
        Assert.Throws<InvalidOperationException>(() => Client.S.GameEvents.ApplyEvent(new UnknownEvent()));
    });

    /// <summary>
    /// The profile is exported at the moment of the call, so changes to it have to be made before.
    /// </summary>
    private static ProfileUpdatedEvent Progress() => new() { Profile = ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.Progress) };

    /// <summary>
    /// An event that the client has no handling for; applying it must throw rather than pass
    /// unnoticed.
    /// </summary>
    private sealed class UnknownEvent : IGameEvent;
}
