using OrvikClient.Collection;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <content>The player's team, as all windows before a battle show it.</content>
public sealed partial class ArenaWindow
{
    private const int TeamSize = 3;

    /// <summary>The player has creatures enough to fill the places that are taken in his team.</summary>
    /// <param name="teamType">The team.</param>
    /// <param name="preset">Who may fight; everybody without one.</param>
    public static bool IsTeamCanBeEdited(BattleTeamType teamType, BattleArenaModifierPresetData? preset)
    {
        var species = StaticData.S.FilteredCreaturesByArenaModifier(preset).Select(x => x.DataId).ToHashSet();
        int taken = Client.S.Profile.GetTeamByType(teamType)?.Count(x => x > 0) ?? 0;
        return taken <= ClientProfile.S.Collection.Creatures.Count(x => x.CollectionState == CreatureCollectionState.Collected && species.Contains(x.DataRef));
    }

    /// <summary>Fills a row with the team's creatures; a free place stays empty.</summary>
    public static void DoMyTeamFullUpdate(MyTeamViewModel? model, long[] team, bool glowIsOn, bool processUnavailableForGladiatorArenaCreatures)
    {
        if (model == null)
            return;
        model.Items.Clear();
        for (int i = 0; i < TeamSize; i++)
        {
            bool isThere = i < team.Length
                && ClientProfile.S.Collection.GetCreature(team[i]) is { CollectionState: CreatureCollectionState.Collected };
            model.Items.Add(isThere ? Show(StaticData.S.Creatures[team[i]]) : new CollectionCreatureViewModel());
        }

        model.BattlePower = model.Items.Sum(x => x.BattlePower);
        model.UnavailableCreaturesBattlePower = processUnavailableForGladiatorArenaCreatures
            ? model.Items.Where(x => x.Info != null && ClientProfile.S.Progress.IsCreatureUnavailableForGladiatorArena(x.Info.DataRef)).Sum(x => x.BattlePower)
            : 0;

        CollectionCreatureViewModel Show(CreatureData species) => new()
        {
            Data = species,
            Info = species.ToCreatureInfo(),
            GlowVisible = glowIsOn,
            IsTeamMate = true,
            ProcessCreaturesUnavailableForGladiatorArena = processUnavailableForGladiatorArenaCreatures,
        };
    }
}
