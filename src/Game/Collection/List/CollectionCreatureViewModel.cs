using RuvAzor.Data;

namespace OrvikClient.Collection;

/// <summary>One creature of a list, or an empty place of a team: then it has neither a species nor a record.</summary>
public sealed class CollectionCreatureViewModel
{
    /// <summary>Its place in the sorted list.</summary>
    public int OrderIndex { get; set; }

    public bool GlowVisible { get; set; }

    public CreatureData? Data { get; set; }

    /// <summary>It is in the team that the window is about.</summary>
    public bool IsTeamMate { get; set; }

    public CollectedCreatureInfo? Info { get; set; }

    public bool CanUpgradeNow { get; set; }

    /// <summary>Marks it when the gladiators have beaten it.</summary>
    public bool ProcessCreaturesUnavailableForGladiatorArena { get; set; }

    public CreatureCollectionState CollectionState => Info?.CollectionState ?? CreatureCollectionState.Unknown;

    public int Level => Info?.Level ?? Data?.BaseLevel ?? 0;

    public int BattlePower => Data == null ? 0
        : Info == null ? Data.BattlePower.FirstOrDefault()?.StarsBattlePower.FirstOrDefault() ?? 0
        : Data.GetBattlePower(
            Info.Level,
            Info.Stars,
            Info.GetAbilityLevel(CreatureAbilityType.Basic),
            Info.GetAbilityLevel(CreatureAbilityType.Additional),
            Info.GetAbilityLevel(CreatureAbilityType.Ultimate));
}
