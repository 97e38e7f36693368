using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

/// <summary>What holds for all quads in one pass over the map's groups.</summary>
internal sealed class GroupsPass(IGameplayLogic gameplayLogic, bool isNearEnabled)
{
    /// <summary>The rules that apply in this world and during the events that run now.</summary>
    public MapGroupData[] Rules { get; } =
    [
        .. StaticData.S.MapGroups.AvailableToPlayer()
            .Where(x => x.MapLayer == ServerMap.S.CurrentLayer && gameplayLogic.IsEmptyOrAnyEventAvailable(x.EventDataRefs)),
    ];

    public PlayerContext Player { get; } = new();

    public int Level { get; } = ServerProfile.S.Progress.Level;

    /// <summary>In whole seconds, as periods end with their last one.</summary>
    public DateTime Now { get; } = new(GameplayTime.UtcTicks / TimeSpan.TicksPerSecond * TimeSpan.TicksPerSecond, DateTimeKind.Utc);

    /// <summary>Whether groups around the player come and go already.</summary>
    public bool IsNearEnabled => isNearEnabled;

    public GeoCoordinates? PlayerPosition { get; } = ServerProfile.S.LastKnownPosition;

    public MapGroupData? FindRule(MapGroupInfo group) => Array.Find(Rules, x => x.DataId == group.DataRef);

    public bool IsPlayerIn(MapQuad quad) => isNearEnabled && PlayerPosition is { } position && quad.Contains(position);

    public bool IsVisible(MapGroupInfo group) => group.IsVisible(Now.Ticks);
}
