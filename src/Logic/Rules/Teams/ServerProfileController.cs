/*
 * Reads and changes the player's battle teams, arrays of creature DataRefs in which 0 marks a free
 * place. Adding and removing are the same swap in TryReplaceInTeam: adding looks for 0 and writes
 * the DataRef, removing looks for the DataRef and writes 0. Both edit the profile's own array and
 * leave saving to the caller, while ApplyTeamByTypeAsync puts in a whole new array and saves it.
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
        // Skips the save and the message when nothing differs. The comparison reads the live
        // array, so the new team has to be a separate one.
        if (ArrayExtensions.ArraysEqual(GetTeamByType(teamType), newTeam))
            return false;
        var changes = SetTeamByType(teamType, newTeam);
        await SaveAndSendProfileChangesAsync(changes);
        return changes != ProfileUpdateFlags.None;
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

    /// <summary>
    /// Comparing with true turns the null of a missing team into false.
    /// </summary>
    private bool IsTeamMate(BattleTeamType teamType, long dataRef) => GetTeamByType(teamType)?.Contains(dataRef) == true;

    /// <summary>Puts a creature into the first free place. The caller announces the part.</summary>
    private bool TryAddCreatureToTeam(BattleTeamType teamType, long dataRef) =>
        !IsTeamMate(teamType, dataRef) && StaticData.S.Creatures.ContainsKey(dataRef) && TryReplaceInTeam(teamType, 0, dataRef);

    /// <inheritdoc cref="TryAddCreatureToTeam"/>
    private bool TryRemoveCreatureFromTeam(long dataRef, BattleTeamType teamType) => TryReplaceInTeam(teamType, dataRef, 0);

    /// <summary>
    /// Swaps only the first match and keeps the order: on [5, 0, 7], replacing 0 with 9 gives [5,
    /// 9, 7], and replacing 5 with 0 gives [0, 0, 7]. Without a match, or without a team, it
    /// returns false and the profile is not marked as unsaved.
    /// </summary>
    private bool TryReplaceInTeam(BattleTeamType teamType, long oldRef, long newRef)
    {
        var team = GetTeamByType(teamType) ?? [];
        int place = Array.IndexOf(team, oldRef);
        if (place < 0)
            return false;
        team[place] = newRef;
        ServerProfile.S.HasUnsavedChanges = true;
        return true;
    }
}
