using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What one more victory in a row brings in the gladiator arena, and what saves the rewards after a defeat.</summary>
public class GladiatorArenaVictorySettings : Record
{
    public int GladiatorPoints { get; set; }

    public ResourceType RewardSavingCurrencyType { get; set; }

    public int RewardSavingCost { get; set; }

    protected override void Fields(FieldStream f)
    {
        GladiatorPoints = f.Int32(GladiatorPoints);
        RewardSavingCurrencyType = f.ResourceType(RewardSavingCurrencyType);
        RewardSavingCost = f.Int32(RewardSavingCost);
    }
}
