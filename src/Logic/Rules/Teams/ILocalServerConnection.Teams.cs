using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>The team itself, not a copy; none for an unknown kind.</summary>
    long[]? GetTeamByType(BattleTeamType teamType);

    /// <summary>False when the team stays as it was.</summary>
    Task<bool> ApplyTeamByTypeAsync(BattleTeamType teamType, long[]? newTeam);
}
