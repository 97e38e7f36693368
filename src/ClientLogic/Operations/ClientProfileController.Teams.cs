using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The three creatures that fight: one team for the arena and all that is like it, one for the chaos dungeon.</summary>
public sealed partial class ClientProfileController
{
    private const int TeamSize = 3;

    /// <summary>The species in each place, 0 where it is free. This is the profile's own team: change a clone.</summary>
    public long[]? GetTeamByType(BattleTeamType teamType)
    {
        switch (teamType)
        {
            case BattleTeamType.Arena:
                return Player.Collection.BattleTeam;
            case BattleTeamType.ChaosDungeon:
                return Player.Arena.ChaosDungeonTeam;
            default:
                Log.LogError($"Wrong BattleTeamType {teamType}");
                return null;
        }
    }

    public long[]? GetTeamCloneByType(BattleTeamType teamType) => (long[]?)GetTeamByType(teamType)?.Clone();

    /// <summary>Changes the client's copy of the profile only; nothing stands for an empty team.</summary>
    public void SetTeamByType(BattleTeamType teamType, long[]? team)
    {
        team ??= new long[TeamSize];
        switch (teamType)
        {
            case BattleTeamType.Arena:
                Player.Collection.BattleTeam = team;
                break;
            case BattleTeamType.ChaosDungeon:
                Player.Arena.ChaosDungeonTeam = team;
                break;
            default:
                Log.LogError($"Wrong BattleTeamType {teamType}");
                break;
        }
    }

    public IEnumerable<CollectedCreatureInfo> GetTeamCreaturesByTeamType(BattleTeamType teamType) =>
        (GetTeamByType(teamType) ?? []).Where(x => x > 0).SelectNotNull(Player.Collection.GetCreature);

    public bool IsTeamMate(BattleTeamType teamType, CollectedCreatureInfo? c) => c != null && IsTeamMate(teamType, c.DataRef);

    public bool IsTeamMate(BattleTeamType teamType, long dataRef) => GetTeamByType(teamType)?.Contains(dataRef) ?? false;

    /// <summary>The strongest team that may fight; nothing when there are too few creatures for one.</summary>
    public long[]? AutoSelectBattleTeam(bool processCreaturesUnavailableForGladiatorArena, BattleArenaModifierPresetData? modifierPreset)
    {
        var species = StaticData.S.FilteredCreaturesByArenaModifier(modifierPreset).ToDictionary(x => x.DataId);
        long[] team = [.. Player.Collection.Creatures
            .Where(x => x.CollectionState == CreatureCollectionState.Collected && species.ContainsKey(x.DataRef))
            .Where(x => !processCreaturesUnavailableForGladiatorArena || !Player.Progress.IsCreatureUnavailableForGladiatorArena(x.DataRef))
            .OrderByDescending(x => GetBattlePower(x, species[x.DataRef]))
            .ThenByDescending(x => species[x.DataRef].Rarity)
            .ThenByDescending(x => x.Level)
            .ThenBy(x => x.DataRef)
            .Select(x => x.DataRef)
            .Take(TeamSize)];
        return team.Length == TeamSize ? team : null;
    }

    /// <summary>False when the team stays as it was.</summary>
    public async Task<bool> ApplyTeamByBattleTypeAsync(BattleTeamType teamType, long[]? newTeam)
    {
        if (newTeam.IsEmpty() || !await localConnection.ApplyTeamByTypeAsync(teamType, newTeam))
            return false;
        SetTeamByType(teamType, [.. newTeam]);
        return true;
    }
}
