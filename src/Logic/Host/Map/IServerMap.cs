namespace RuvAzor.Host;

/// <summary>What the client sees of the player's map: the rules' own lists, to be read only.</summary>
public interface IServerMap
{
    IReadOnlyList<MapQuad> AllQuads { get; }

    IReadOnlyList<MapGlobalCreatureInfo> GlobalCreatures { get; }

    MapQuad? GetExistingQuad(long quadId);

    MapQuad? GetExistingQuad(GeoCoordinates position);

    /// <param name="position2D">A point of the game's plane.</param>
    MapQuad? GetExistingQuad(Position2 position2D);

    /// <summary>The nearest duelist in sight that still needs an opponent.</summary>
    MapDuelistInfo? GetQuadDuelistWithoutBattleData();

    /// <summary>How many mine shafts work for the player, in both worlds.</summary>
    int GetCapturedMineShaftsCount();

    IReadOnlyList<MapCapturedMineShaftState> GetMineShaftStates();

    MapCapturedMineShaftState? GetMineShaftState(string? UID);
}
