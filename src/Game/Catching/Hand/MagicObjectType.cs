namespace OrvikClient.Catching;

/// <summary>What the player's hand holds.</summary>
[EditorEnum]
public enum MagicObjectType
{
    MagicWand = 0,
    ExorcismAmulet = 1,
    MagicWandForPowerMeter = 2,
}
