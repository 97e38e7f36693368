namespace OrvikClient.Data;

/// <summary>How strong generated opponents are, as a share of the player's power, over the share of battles won.</summary>
public sealed class BattlePowerConvert
{
    /// <summary>Holds from so many battles on.</summary>
    public int minBattleCount { get; set; }

    public Curve minWinRating2Power { get; set; } = new();

    public Curve maxWinRating2Power { get; set; } = new();
}
