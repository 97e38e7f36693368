using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>How strong the player is, and among whom opponents are looked for.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>The battle power of the arena team.</summary>
    public int GetCurrentPlayerBattlePower() => Player.Collection.Creatures
        .Where(x => Player.Collection.BattleTeam.Contains(x.DataRef) && StaticData.S.Creatures.ContainsKey(x.DataRef))
        .Sum(x => GetBattlePower(x, StaticData.S.Creatures[x.DataRef]));

    /// <summary>
    /// Groups are bands of battle power, numbered from 0. A band is as wide as its step; the next step holds from the next minimum on, and the
    /// last one for ever.
    /// </summary>
    public short CalculatePlayerBattlePowerGroup(List<int> minBattlePowerValues, List<int> battlePowerSteps)
    {
        int battlePower = Math.Max(Player.Base.MaxBattlePower, GetCurrentPlayerBattlePower());
        int threshold = minBattlePowerValues[0];
        int i = 0;
        for (short group = 0; ; group++)
        {
            threshold += battlePowerSteps[Math.Min(i, battlePowerSteps.Count - 1)];
            if (battlePower < threshold)
                return group;
            if (i + 1 < minBattlePowerValues.Count && threshold >= minBattlePowerValues[i + 1])
                i++;
        }
    }

    public short CalculatePlayerMathcmakingGroup()
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return CalculatePlayerBattlePowerGroup(
            settings.ArenaBattlesMatchmakingGroupsMinBattlePowerValues, settings.ArenaBattlesMatchmakingGroupsBattlePowerSteps);
    }

    public short CalculatePlayerDuelistGroup()
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        return CalculatePlayerBattlePowerGroup(settings.DuelistsGroupsMinBattlePowerValues, settings.DuelistsGroupsBattlePowerSteps);
    }

    private static int GetBattlePower(CollectedCreatureInfo creature, CreatureData data) => data.GetBattlePower(
        creature.Level,
        creature.Stars,
        creature.GetAbilityLevel(CreatureAbilityType.Basic),
        creature.GetAbilityLevel(CreatureAbilityType.Additional),
        creature.GetAbilityLevel(CreatureAbilityType.Ultimate));
}
