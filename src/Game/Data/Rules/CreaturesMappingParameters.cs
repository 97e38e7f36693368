namespace OrvikClient.Data;

/// <summary>Opponents of the arenas and of duels; they grow stronger with every victory in a row.</summary>
public sealed class CreaturesMappingParameters : BaseCreatureMappingParameters
{
    public Curve consecutiveVictoriesMinBattlePowerMultiplier { get; set; } = new();

    public Curve consecutiveVictoriesMaxBattlePowerMultiplier { get; set; } = new();

    public float GetConsecutiveVictoriesBattlePowerMultiplier(Random rnd, int consecutiveVictories) => float.Lerp(
        consecutiveVictoriesMinBattlePowerMultiplier.Evaluate(consecutiveVictories),
        consecutiveVictoriesMaxBattlePowerMultiplier.Evaluate(consecutiveVictories),
        rnd.NextSingle());
}
