using RuvAzor.Data;

namespace RuvAzor.Rules;

/// <summary>The player's strength, measured once for everything that a pass over the map creates.</summary>
internal sealed class PlayerContext
{
    public const int TopCreatures = 3;

    private List<PlayerCreatureData>? topCreatures;

    public List<PlayerCreatureData> TopPlayerCreatures => topCreatures ??= ServerProfileController.FindTopCreatures(TopCreatures);

    public int PlayerMaxBattlePower => TopPlayerCreatures.Sum(x => x.BattlePower);
}
