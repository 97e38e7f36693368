using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>What flies up from a creature when an ability works on it.</summary>
public sealed class EffectTexts
{
    public LocKey tDOT { get; set; }

    public LocKey tDamageAbsorb { get; set; }

    public LocKey tFreezeAbilities { get; set; }

    public LocKey tTaunt { get; set; }

    public LocKey tStun { get; set; }

    public LocKey tBuff { get; set; }

    public LocKey tDebuff { get; set; }

    public LocKey tBurnEnergy { get; set; }

    public LocKey tAddEnergy { get; set; }

    public LocKey damageBlocked { get; set; }
}
