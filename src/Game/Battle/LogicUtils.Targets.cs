using RuvAzor.Data;

namespace OrvikClient.Battle;

/// <content>Chooses targets. Lists are changed in place.</content>
public static partial class LogicUtils
{
    public static bool IsValidRole(BattleRoleTargetType targetType, BattleCreature target)
    {
        switch (targetType)
        {
            case BattleRoleTargetType.Melee:
                return target.Data.BattleRole == BattleRole.Melee;
            case BattleRoleTargetType.Ranged:
                return target.Data.BattleRole == BattleRole.Ranged;
            case BattleRoleTargetType.Random:
                return true;
            default:
                DebugEx.DefaultLog.LogError($"Invalid Target type {targetType}");
                return false;
        }
    }

    /// <summary>Across the ground. Where anybody will do, distance doesn't matter.</summary>
    public static void SortByDistance(BaseBattleCreature owner, BattleRoleTargetType targetType, List<BattleCreature> targets, bool ascending)
    {
        if (targetType == BattleRoleTargetType.Random)
            SortByRandom(targets);
        else
            SortBy(targets, x => Vector2.Distance(OnGround(x), OnGround(owner)) * (ascending ? 1 : -1));

        static Vector2 OnGround(BaseBattleCreature creature) => new(creature.Node.Position.X, creature.Node.Position.Z);
    }

    public static void SortByRandom(List<BattleCreature> targets)
    {
        for (int i = targets.Count - 1; i > 0; i--)
        {
            int other = Engine.Current.Luck.Next(i + 1);
            (targets[i], targets[other]) = (targets[other], targets[i]);
        }
    }

    /// <summary>The smallest first; equal ones keep their order.</summary>
    public static void SortBy(List<BattleCreature> targets, Func<BattleCreature, float> key)
    {
        for (int i = 1; i < targets.Count; i++)
        {
            var moved = targets[i];
            int place = i;
            for (; place > 0 && key(targets[place - 1]) > key(moved); place--)
                targets[place] = targets[place - 1];
            targets[place] = moved;
        }
    }
}
