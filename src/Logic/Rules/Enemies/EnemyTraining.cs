/*
 * Finds the level, stars and ability levels that bring one species near a wanted battle power. Run
 * grows them from the species' base values and hands over to TakeLastStep once a single further
 * level would reach the target. Both measure through PowerAt, which reads the current ability
 * levels, so the order of the steps shapes the result. Call Run first, then read the properties.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

/// <summary>Raises a creature's level, stars and abilities in turn until it has the power that is asked for.</summary>
internal sealed class EnemyTraining(CreatureData species, int desiredBattlePower, int maxStars)
{
    private readonly int maxLevel = species.NumUpgrades;
    /// <summary>
    /// A species without this ability has a cap of 0, equal to its starting level, so growth passes
    /// it over.
    /// </summary>
    private readonly int maxAdditional = species.AdditionalAbility == null ? 0 : species.NumUpgrades;
    private readonly int maxUltimate = species.UltimateAbility == null ? 0 : species.NumUpgrades;

    public int Level { get; private set; } = species.BaseLevel;

    public int Stars { get; private set; } = species.BaseStars;

    public int AdditionalAbilityLevel { get; private set; } = species.AdditionalAbility?.BaseLevel ?? 0;

    public int UltimateAbilityLevel { get; private set; } = species.UltimateAbility?.BaseLevel ?? 0;

    public int BattlePower => PowerAt(Level, Stars);

    private bool IsDone => BattlePower >= desiredBattlePower;

    private bool CanGrow =>
        Level < maxLevel || Stars < maxStars || AdditionalAbilityLevel < maxAdditional || UltimateAbilityLevel < maxUltimate;

    public void Run()
    {
        // CanGrow ends the loop when the target lies beyond what the caps allow; the power then
        // stays below it.
        while (!IsDone && CanGrow)
        {
            if (Level < maxLevel)
            {
                if (PowerAt(Level + 1, Stars) >= desiredBattlePower)
                {
                    TakeLastStep();
                    return;
                }

                Level++;
            }
            else if (Stars < maxStars)
            {
                Stars++;
            }

            if (!IsDone && AdditionalAbilityLevel < maxAdditional)
                AdditionalAbilityLevel++;
            if (!IsDone && UltimateAbilityLevel < maxUltimate)
                UltimateAbilityLevel++;
        }
    }

    /// <summary>A level or, where that comes closer, some stars; then abilities are given up again as far as the power lasts.</summary>
    private void TakeLastStep()
    {
        int stars = Stars + 1;
        while (stars < maxStars && PowerAt(Level, stars) < desiredBattlePower)
            stars++;
        // For a target of 100, stars that give 105 win over a level that gives 120, and a tie goes
        // to the level. With Stars already at maxStars, the first candidate is above the cap and
        // the level is taken.
        if (stars <= maxStars && PowerAt(Level, stars) is var power && power >= desiredBattlePower && power < PowerAt(Level + 1, Stars))
            Stars = stars;
        else
            Level++;

        while (UltimateAbilityLevel > 0)
        {
            UltimateAbilityLevel--;
            if (!IsDone)
                break;
        }

        while (AdditionalAbilityLevel > 0)
        {
            AdditionalAbilityLevel--;
            if (!IsDone)
                break;
        }
    }

    private int PowerAt(int level, int stars) => species.GetBattlePower(level, stars, 0, AdditionalAbilityLevel, UltimateAbilityLevel);
}
