using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureAbilityData : Record
{
    public CreatureAbilityType Type { get; set; }

    public float CooldownSec { get; set; }

    public int EnergyCost { get; set; }

    public int EnergyAdd { get; set; }

    public int BaseLevel { get; set; }

    public int MaxBattlePowerIncreasePercent { get; set; }

    public UpgradePriceList? UpgradePrices { get; set; }

    public BattleRoleTargetType Targets { get; set; }

    public BattleTargetsRangeType TargetsRange { get; set; }

    public BattleSideType TargetSide { get; set; }

    public int TargetCount { get; set; }

    public int TargetSelectIterationsCount { get; set; }

    public float AllIterationsTimeSec { get; set; }

    public AbilityEffectData[] Effects { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Type = f.Enum(Type);
        CooldownSec = f.Float32(CooldownSec);
        EnergyCost = f.Int32(EnergyCost);
        EnergyAdd = f.Int32(EnergyAdd);
        BaseLevel = f.Int32(BaseLevel);
        MaxBattlePowerIncreasePercent = f.Int32(MaxBattlePowerIncreasePercent);
        UpgradePrices = f.Record(UpgradePrices);
        Targets = f.Enum(Targets);
        TargetsRange = f.Enum(TargetsRange);
        TargetSide = f.Enum(TargetSide);
        TargetCount = f.Int32(TargetCount);
        TargetSelectIterationsCount = f.Int32(TargetSelectIterationsCount);
        AllIterationsTimeSec = f.Float32(AllIterationsTimeSec);
        Effects = f.AbstractArray(Effects) ?? [];
    }
}
