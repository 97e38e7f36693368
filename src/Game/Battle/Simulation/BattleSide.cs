namespace OrvikClient.Battle;

public enum BattleSide
{
    /// <summary>Whoever plays on this device.</summary>
    LocalPlayer = 0,

    Enemy = 1,
}
