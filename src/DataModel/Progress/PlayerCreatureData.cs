namespace RuvAzor.Data;

/// <summary>One of the player's strongest creatures, as the opponents' generators see it.</summary>
public struct PlayerCreatureData(long dataRef, int battlePower)
{
    public long DataRef = dataRef;
    public int BattlePower = battlePower;
}
