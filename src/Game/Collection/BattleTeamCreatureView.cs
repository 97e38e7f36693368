using OrvikClient.Logic;

namespace OrvikClient.Collection;

/// <summary>One creature of a battle's team.</summary>
public sealed class BattleTeamCreatureView : Component
{
    /// <param name="creature">None for an empty place.</param>
    public void Init(BattleCreatureDesc? creature, bool canUpgrade, bool processCreaturesUnavailableForGladiatorArena)
    {
    }
}
