/*
 * Turns the collection into its stored form and back; a team missing from storage is rebuilt from
 * the marks on the creatures.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>Creatures, pets and the battle team.</summary>
public sealed class SProfileCollection
{
    public long[]? BattleTeam { get; set; }

    public SCollectedCreatureInfo[] Creatures { get; set; } = [];

    public SCollectedPetInfo[] Pets { get; set; } = [];

    /// <summary>
    /// An empty team becomes three zeros here, so a team saved this way isn't null and ToClientInfo
    /// doesn't fall back on the creatures' marks.
    /// </summary>
    public static SProfileCollection? FromClientInfo(ProfileCollection? x) => x == null ? null : new()
    {
        BattleTeam = x.BattleTeam.Length > 0 ? x.BattleTeam : new long[3],
        Creatures = [.. x.Creatures.Select(SCollectedCreatureInfo.FromClientInfo)],
        Pets = [.. x.Pets.Select(SCollectedPetInfo.FromClientInfo)],
    };

    public ProfileCollection ToClientInfo() => new()
    {
        BattleTeam = BattleTeam ?? TeamOfOldFiles(),
        Creatures = [.. Creatures.Select(x => x.ToClientInfo())],
        Pets = [.. Pets.Select(x => x.ToClientInfo())],
    };

    /// <summary>They marked the members at the creatures themselves.</summary>
    private long[] TeamOfOldFiles()
    {
        long[] team = new long[3];
        int slot = 0;
        // Marked creatures fill the slots in list order: two of them give [a, b, 0], and a fourth
        // is left out.
        foreach (var creature in Creatures.Where(x => x.IsTeamMate).Take(team.Length))
            team[slot++] = creature.DataRef;
        return team;
    }
}
