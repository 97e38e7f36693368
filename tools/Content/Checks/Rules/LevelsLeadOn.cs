/*
 * Checks the creature level table against the settings and the player level table against itself.
 * Index 0 of PlayerLevels is level 1, whose rewards are what a new player starts with.
 */
using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>Players and creatures grow along complete tables; a new player owns no creature.</summary>
public sealed class LevelsLeadOn : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        var data = content.Data;
        if (data.CreatureLevels.Length != data.Settings.MaxCreatureLevel)
            yield return new Fault(data.Settings, $"{data.CreatureLevels.Length} rows for {data.Settings.MaxCreatureLevel} creature levels");
        foreach (var row in data.CreatureLevels)
        {
            // The pattern also fails on null, so a rarity without data in the row is reported like
            // one without copies or money.
            if (Enum.GetValues<CreatureRarityType>().Any(x => row.GetUpgradeLevelData(x) is not { Creatures: > 0, MoneyType.IsEmpty: false }))
                yield return new Fault(row, "needs copies and money for every rarity");
        }

        // Equal experience for two neighbouring levels passes; only a drop is reported.
        for (int i = 1; i < data.PlayerLevels.Length; i++)
        {
            if (data.PlayerLevels[i].NeedExp < data.PlayerLevels[i - 1].NeedExp)
                yield return new Fault(data.PlayerLevels[i], "is easier than the level before");
        }

        // Missing rewards give null, which differs from false, and so are a fault too.
        if (data.PlayerLevels[0].Rewards?.ItemsList.Any(x => x.Type == RewardType.Creature) != false)
            yield return new Fault(data.PlayerLevels[0], "a new player must own something, but no creature");
    }
}
