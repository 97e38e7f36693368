using static OrvikClient.Catching.AttackPowerMeterButton;

namespace OrvikClient.Catching;

/// <content>Catches by the power meter: one press at the right moment after the other.</content>
public sealed partial class CatchManager
{
    /// <summary>Grows with every press in the critical zones.</summary>
    private int critMultiplier = 1;

    public void DoAttackByPowerMeter()
    {
        var button = CatchWindow.S.AttackPowerMeter;
        var (state, percent) = button.OnPowerMeterPressed();
        int damage = CatchParameters.GetDamageByPowerMeterPercent(CreatureRarity, percent / 100f);
        switch (state)
        {
            case PowerMeterState.None:
                return;
            case PowerMeterState.Crit or PowerMeterState.SuperCrit:
                critMultiplier += state == PowerMeterState.Crit ? CatchParameters.CritMultiplierValue : CatchParameters.SuperCritMultiplierValue;
                SetPowerMeterHarderParameters();
                break;
            default:
                critMultiplier = 1;
                SetPowerMeterBaseParameters();
                break;
        }

        if (state == PowerMeterState.Miss)
            damage = 0;
        else
            IsShooting = true;
        CatchWindow.S.ProcessPowerMeterAttack(state);
        bool isCritical = state is PowerMeterState.Crit or PowerMeterState.SuperCrit;
        float textScaleK = state switch
        {
            PowerMeterState.Normal => 2,
            PowerMeterState.Crit => 3,
            PowerMeterState.SuperCrit => 4,
            _ => 1,
        };
        DoCreatureHitByPowerMeter(damage * critMultiplier, isCritical ? DamageType.Critical : DamageType.Normal, textScaleK);
    }

    private void SetPowerMeterBaseParameters()
    {
        if (RarityData is { } rarity)
            CatchWindow.S.AttackPowerMeter.SetParameters(rarity.PowerMeterTimeSec, rarity.PowerMeterCooldownSec, rarity.CritPercent, rarity.SuperCritPercent);
    }

    /// <summary>Luck in a row gets harder.</summary>
    private void SetPowerMeterHarderParameters()
    {
        if (RarityData is not { } rarity)
            return;
        var p = CatchParameters;
        CatchWindow.S.AttackPowerMeter.SetParameters(
            rarity.PowerMeterTimeSec * (1 - p.PowerMeterTimeReductionPercent / 100),
            rarity.PowerMeterCooldownSec * (1 - p.PowerMeterCooldownReductionPercent / 100),
            rarity.CritPercent * (1 - p.CritZoneReductionPercent * critMultiplier / 100),
            rarity.SuperCritPercent * (1 - p.SuperCritZoneReductionPercent * critMultiplier / 100));
    }

    /// <summary>Nobody pressed in time.</summary>
    private void OnMissedTimer()
    {
        critMultiplier = 1;
        SetPowerMeterBaseParameters();
        CatchWindow.S?.ProcessPowerMeterAttack(PowerMeterState.Miss);
    }

    private void DoCreatureHitByPowerMeter(int damage, DamageType damageType, float textScaleK)
    {
        if (CurrentStep != StepType.Catch || IsLeft || !targetCreature.IsAlive())
            return;
        int applied = TakeHp(damage);
        targetCreature.DoRecieveDamage();
        var place = targetCreature.CalcCreatureCenter();
        PlayHitFx(airFx, place);
        if (applied < 1)
            ShowBlocked(place, textScaleK);
        else
            ShowNumber(PresetOf(damageType), $"-{Math.Abs(damage)}", place, textScaleK);
        if (HpValue < 1)
            CurrentStep = StepType.Win;
    }
}
