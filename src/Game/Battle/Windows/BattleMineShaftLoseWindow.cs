namespace OrvikClient.Battle;

/// <summary>The mine shaft stays with those who hold it.</summary>
public sealed class BattleMineShaftLoseWindow : BattleResultWindow
{
    public sealed class WindowArgs : ResultArgs;
}
