using OrvikClient.UI.Controls;

namespace OrvikClient.Collection;

/// <summary>The player's team, with a creature or an empty place for each of its members.</summary>
public sealed class MyTeamViewModel : IRowViewModel<CollectionCreatureViewModel>
{
    public List<CollectionCreatureViewModel> Items { get; init; } = new(3);

    public bool ProcessCreaturesUnavailableForGladiatorArena { get; set; }

    public float BattlePower { get; set; }

    /// <summary>Of those that the gladiators have beaten.</summary>
    public float UnavailableCreaturesBattlePower { get; set; }

    public object? UserData { get; set; }
}
