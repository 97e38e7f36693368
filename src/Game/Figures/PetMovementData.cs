namespace OrvikClient.Figures;

/// <summary>How a pet moves in one of the worlds.</summary>
/// <param name="TimeLerping">Seconds in which it nearly catches up with the player.</param>
/// <param name="SpeedTimeRatio">How fast time passes for its way.</param>
/// <param name="TimeLerpingFactorDigMove">How many times longer than that each ten metres to a place to dig take.</param>
/// <param name="TimeLerpingFactorAfterDigMove">Seconds for each ten metres when the player is further away.</param>
public readonly record struct PetMovementData(
    float TimeLerping, float SpeedTimeRatio, float TimeLerpingFactorDigMove, float TimeLerpingFactorAfterDigMove);
