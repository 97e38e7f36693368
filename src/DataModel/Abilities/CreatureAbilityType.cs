namespace RuvAzor.Data;

public enum CreatureAbilityType
{
    Basic = 1,
    Additional = 2,
    Ultimate = 3,
}
