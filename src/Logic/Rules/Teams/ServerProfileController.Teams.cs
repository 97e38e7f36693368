/*
 * Reads and changes the player's battle teams, each an array of creature DataRefs in which 0 marks
 * a free place. GetTeamByType hands out the profile's own array, and TryAddCreatureToTeam and
 * TryRemoveCreatureFromTeam write straight into it, marking the profile as unsaved.
 * ApplyTeamByTypeAsync instead replaces the whole array through SetTeamByType, then saves and
 * sends.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    private const int TeamSize = 3;

    public long[]? GetTeamByType(BattleTeamType teamType) => teamType switch
    {
        BattleTeamType.Arena => ServerProfile.S.Collection.BattleTeam,
        BattleTeamType.ChaosDungeon => ServerProfile.S.Arena.ChaosDungeonTeam,
        _ => Refuse<long[]>($"Wrong BattleTeamType {teamType}"),
    };

    public async Task<bool> ApplyTeamByTypeAsync(BattleTeamType teamType, long[]? newTeam)
    {
        // The left side is the live array, so a caller that edits it and passes it back compares
        // it with itself and gets false. Pass a new array.
        if (ArrayExtensions.ArraysEqual(GetTeamByType(teamType), newTeam))
            return false;
        var changes = SetTeamByType(teamType, newTeam);
        await SaveAndSendProfileChangesAsync(changes);
        return changes != ProfileUpdateFlags.None;
    }

    public bool IsTeamMate(BattleTeamType teamType, CollectedCreatureInfo? c) => c != null && IsTeamMate(teamType, c.DataRef);

    /// <summary>
    /// A team that is null has no members, so the answer is false.
    /// </summary>
    public bool IsTeamMate(BattleTeamType teamType, long dataRef) => GetTeamByType(teamType)?.Contains(dataRef) ?? false;

    /// <summary>Empties the creature's first place. The caller announces the part.</summary>
    public bool TryRemoveCreatureFromTeam(long dataRef, BattleTeamType teamType)
    {
        var team = GetTeamByType(teamType) ?? [];
        // A missing team is read as an empty array, which gives -1 and so false.
        int place = Array.IndexOf(team, dataRef);
        if (place < 0)
            return false;
        // The other creatures keep their places: removing 5 from [5, 0, 7] leaves [0, 0, 7].
        team[place] = 0;
        ServerProfile.S.HasUnsavedChanges = true;
        return true;
    }

    /// <summary>An absent team becomes an empty one. The caller announces the part.</summary>
    private static ProfileUpdateFlags SetTeamByType(BattleTeamType teamType, long[]? newTeam)
    {
        switch (teamType)
        {
            case BattleTeamType.Arena:
                ServerProfile.S.Collection.BattleTeam = newTeam ?? new long[TeamSize];
                return ProfileUpdateFlags.Collection;
            case BattleTeamType.ChaosDungeon:
                ServerProfile.S.Arena.ChaosDungeonTeam = newTeam ?? new long[TeamSize];
                return ProfileUpdateFlags.Arena;
            default:
                return Refuse<ProfileUpdateFlags>($"Wrong BattleTeamType {teamType}");
        }
    }

    /// <summary>Puts a creature into the first free place. The caller announces the part.</summary>
    private bool TryAddCreatureToTeam(BattleTeamType teamType, long dataRef)
    {
        var team = GetTeamByType(teamType) ?? [];
        // Adding 9 to [5, 0, 7] gives [5, 9, 7]; a team without a 0 is full and refuses.
        int place = Array.IndexOf(team, 0);
        // Keeps a creature from standing in the team twice and unknown DataRefs out of it.
        if (place < 0 || IsTeamMate(teamType, dataRef) || !StaticData.S.Creatures.ContainsKey(dataRef))
            return false;
        team[place] = dataRef;
        ServerProfile.S.HasUnsavedChanges = true;
        return true;
    }
}
