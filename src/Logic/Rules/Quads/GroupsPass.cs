using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

/// <summary>What holds for all quads in one pass over the map's groups.</summary>
internal sealed class GroupsPass(IGameplayLogic gameplayLogic, bool isNearEnabled)
{
    /// <summary>The rules that apply in this world and during the events that run now, in the table's order.</summary>
    public Dictionary<long, MapGroupData> Rules { get; } = StaticData.S.MapGroups.AvailableToPlayer()
        .Where(x => x.MapLayer == ServerMap.S.CurrentLayer && gameplayLogic.IsEmptyOrAnyEventAvailable(x.EventDataRefs))
        .ToDictionary(x => x.DataId);

    public PlayerContext Player { get; } = new();

    public int Level { get; } = ServerProfile.S.Progress.Level;

    /// <summary>In whole seconds, as periods end with their last one.</summary>
    public DateTime Now { get; } = new(GameplayTime.UtcTicks / TimeSpan.TicksPerSecond * TimeSpan.TicksPerSecond, DateTimeKind.Utc);

    /// <summary>Whether groups around the player come and go already.</summary>
    public bool IsNearEnabled => isNearEnabled;

    public GeoCoordinates? PlayerPosition { get; } = ServerProfile.S.LastKnownPosition;

    public MapGroupData? FindRule(MapGroupInfo group) => Rules.GetValueOrDefault(group.DataRef);

    /// <summary>The part of the day in which the rule opens its group now.</summary>
    public MapGroupActivePeriodData? FindPeriod(MapGroupData rule)
    {
        foreach (var period in rule.ActivePeriodData)
        {
            if (period.IsContains(Now.TimeOfDay))
                return period;
        }

        return null;
    }

    public bool IsPlayerIn(MapQuad quad) => isNearEnabled && PlayerPosition is { } position && quad.Contains(position);

    public bool IsVisible(MapGroupInfo group) => group.IsVisible(Now.Ticks);
}
