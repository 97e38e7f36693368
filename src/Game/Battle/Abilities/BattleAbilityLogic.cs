using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Data.Items;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>What each kind of effect does to whoever it meets.</summary>
public static class BattleAbilityLogic
{
    private const float SameSide = 100;

    private static readonly LogCat Log = new("Battle");

    private static EffectTexts Texts => GlobalSettings.S.BattleParameters.defaultEffectTexts;

    /// <returns>False when it did nothing: nobody was there any more, or luck was against it.</returns>
    public static bool Apply(AbilityEffectData? item, BattleTaskCtx ctx, BattleCreature? target)
    {
        if (target is not { IsAlive: true })
            return false;
        switch (item)
        {
            case AttackEffectData data:
                return ApplyEffect(data, ctx, target);
            case BuffEffectData data:
                return ApplyEffect(data, ctx, target);
            case HealEffectData data:
                return ApplyEffect(data, ctx, target);
            case BurnEnergyEffectData data:
                target.ApplyEnergyBurn(Amount(data, ctx));
                return Tell(target, PresetType.BadEffect, data, Texts.tBurnEnergy);
            case AbsoluteDamageEffectData data:
                target.ApplyDamage(ctx.Owner, DamageType.Physical, Amount(data, ctx), ignoreArmor: true, critChance: 0);
                return RemoveIfFallen(target);
            case DamageAbsorbEffectData data:
                return AddBuff(data, EffectType.DamageAbsorb, ctx, target, PresetType.GoodEffect, Texts.tDamageAbsorb);
            case FreezeAbilitiesEffectData data:
                return TakesHold(ctx, target)
                    && AddBuff(data, EffectType.FreezeAbilities, ctx, target, PresetType.BadEffect, Texts.tFreezeAbilities);
            case TauntEffectData data:
                return AddBuff(data, EffectType.Taunt, ctx, target, PresetType.GoodEffect, Texts.tTaunt);
            case StunEffectData data:
                return TakesHold(ctx, target) && AddBuff(data, EffectType.Stun, ctx, target, PresetType.BadEffect, Texts.tStun);
            case AddEnergyEffectData data:
                int added = Amount(data, ctx);
                target.ApplyAddEnergy(added);
                Tell(target, PresetType.AddEnergy, data, Texts.tAddEnergy);
                return Tell(target, PresetType.AddEnergy, added);
            default:
                Log.LogError($"Unknown effect type: {item?.GetType().Name}");
                return false;
        }
    }

    /// <summary>Percent. Whoever is weaker stuns and binds less often.</summary>
    public static float GetStunProbability(
        BattleSide ownerSide, BattleSide targetSide, int ownerCurrentBattlePower, int targetCurrentBattlePower) =>
        ownerSide == targetSide
            ? SameSide
            : (ownerCurrentBattlePower - targetCurrentBattlePower) switch
            {
                >= 0 => 75,
                > -200 => 50,
                > -500 => 35,
                _ => 15,
            };

    private static bool ApplyEffect(AttackEffectData data, BattleTaskCtx ctx, BattleCreature target)
    {
        int level = ctx.Ability.Level;
        float damage = ctx.Ability is BattleAbility ability
            ? LogicUtils.CalculateDamage(ctx.Owner, data, level) * GetReach(ability.Data, ctx.EffectCenter, target)
            : LogicUtils.CalculatePetDamage(data, level, target.MaxHp);
        damage = target.Fight.Parameters.RandomizeValue(damage);
        float critChance = LogicUtils.CalculateCriticalChance(ctx.Owner, data, level);
        if (data is DOTEffectData { NumTicks: > 1 } overTime)
        {
            Tell(target, PresetType.BadEffect, data, Texts.tDOT);
            float step = Time(data, ctx) / (overTime.InstantDamage ? overTime.NumTicks : overTime.NumTicks - 1);
            target.AddDamageOverTime((BattleAbility)ctx.Ability, overTime, damage / overTime.NumTicks, critChance, step);
        }
        else
        {
            target.ApplyDamage(ctx.Owner, data.DamageType, damage, data.IgnoreArmor, critChance);
        }

        return RemoveIfFallen(target);
    }

    private static bool ApplyEffect(BuffEffectData data, BattleTaskCtx ctx, BattleCreature target)
    {
        var type = data.EffectType!.Value;
        return type.IsGoodEffect()
            ? AddBuff(data, type, ctx, target, PresetType.GoodEffect, Texts.tBuff)
            : AddBuff(data, type, ctx, target, PresetType.BadEffect, Texts.tDebuff);
    }

    private static bool ApplyEffect(HealEffectData data, BattleTaskCtx ctx, BattleCreature target)
    {
        int level = ctx.Ability.Level;
        int amount = ctx.Ability is BattleAbility
            ? target.Fight.Parameters.RandomizeValue(LogicUtils.CalculateHeal(ctx.Owner, data, level))
            : LogicUtils.CalculatePetHeal(data, level, target.MaxHp);
        target.ApplyHeal(amount);
        return Tell(target, PresetType.Heal, amount);
    }

    /// <summary>What strikes three at once hits harder in the middle.</summary>
    private static float GetReach(CreatureAbilityData data, Vector3 center, BattleCreature target)
    {
        if (data.TargetCount != 3)
            return 1;
        float away = Math.Min(Vector3.Distance(target.Node.Position, center) / CreatureAbilityData.ABILITY_3_TARGETS_RADIUS, 1);
        return float.Lerp(1, data.TargetSideEfficiency * 0.01f, away);
    }

    private static bool AddBuff(
        UpgradableEffectData data, EffectType type, BattleTaskCtx ctx, BattleCreature target, PresetType kind, LocKey text)
    {
        float value = type is EffectType.Taunt or EffectType.Stun ? 0 : LogicUtils.GetValueByLevel(ctx.Ability.Level, data.EffectValues);
        target.AddBuff((BattleAbility)ctx.Ability, data, type, value, Time(data, ctx));
        return Tell(target, kind, data, text);
    }

    private static bool TakesHold(BattleTaskCtx ctx, BattleCreature target) => RandomExtensions.RandomPercent() <= GetStunProbability(
        ctx.Owner.Side, target.Side, ctx.Owner.InstanceData.CurrentBattlePower, target.InstanceData.CurrentBattlePower);

    private static bool RemoveIfFallen(BattleCreature target)
    {
        if (target.CurrentHp < 1)
            target.RemoveCreatureAndPlayAnim();
        return true;
    }

    private static float Time(UpgradableEffectData data, BattleTaskCtx ctx) => LogicUtils.GetValueByLevel(ctx.Ability.Level, data.EffectTime);

    private static int Amount(UpgradableEffectData data, BattleTaskCtx ctx) =>
        (int)Math.Max(1, LogicUtils.GetValueByLevel(ctx.Ability.Level, data.EffectValues));

    /// <summary>An effect may have words of its own.</summary>
    private static bool Tell(BattleCreature target, PresetType kind, AbilityEffectData data, LocKey defaultText)
    {
        target.Fight.Fx?.ShowText(target, kind, Localizer.Get(data.EffectText.Length > 0 ? new LocKey(data.EffectText) : defaultText));
        return true;
    }

    private static bool Tell(BattleCreature target, PresetType kind, int gained)
    {
        target.Fight.Fx?.ShowText(target, kind, string.Create(CultureInfo.InvariantCulture, $"+{gained}"));
        return true;
    }
}
