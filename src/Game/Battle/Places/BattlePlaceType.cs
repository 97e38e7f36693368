namespace OrvikClient.Battle;

public enum BattlePlaceType
{
    Left = 0,
    Center = 1,
    Right = 2,
}
