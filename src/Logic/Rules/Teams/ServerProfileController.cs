using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public long[]? GetTeamByType(BattleTeamType teamType) => throw new NotImplementedException();

    public Task<bool> ApplyTeamByTypeAsync(BattleTeamType teamType, long[]? newTeam) => throw new NotImplementedException();

    /// <summary>Puts a creature into the first free place. The caller announces the part.</summary>
    internal static bool TryAddCreatureToTeam(BattleTeamType teamType, long dataRef) => throw new NotImplementedException();
}
